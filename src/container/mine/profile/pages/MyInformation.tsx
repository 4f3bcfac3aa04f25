/*
 * Shows the profile from the store as a list of rows and leads on to the pages that show more or
 * change it. The picture opens `AvatarSetting`, the contact fields open `EditInformation`, and
 * name, login and branch only show. Since the rows read the store directly, a profile loaded again
 * after an edit appears here without further work.
 */
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { CachedImage } from '~/component/CachedImages';
import { DrawSepLine } from '~/component/rows/DrawSepLine';
import { ListItem } from '~/component/rows/ListItem';
import { getBaseConfig } from '~/core/environment';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import type { ContactField } from '../contactRules';
import { shorten } from '../shorten';

const defaultHead = require('~/images/mine/myHead.png');

/**
 * One row of the list: `key` serves as title and as React key, and `chinese` makes `shorten` cut
 * at 11 characters instead of 18.
 */
interface Field {
  key: string;
  value?: string;
  chinese?: boolean;
}

/** The user's own record, with the fields that the user may change. */
export default function MyInformation({ navigation }: PageProps<'MyInformation'>) {
  const { avatar, userName, loginName, member, cellphone, telephone, email, address } = useStoreState(
    (state) => state.myMes,
  );
  // The profile holds only the path, which needs the server's base in front. Without an avatar
  // this stays undefined rather than becoming the bare base, so that the bundled head can stand
  // in, both here and as the param for `AvatarSetting`.
  const picture = avatar ? getBaseConfig() + avatar : undefined;
  const { width } = useWindowDimensions();
  // Leaves 100 points of the width for the title and the arrow.
  const valueStyle = [styles.value, { maxWidth: width - 100 }];

  // The branch row appears only for a user with a `member` record.
  const fixed: Field[] = [
    { key: '姓名', value: userName, chinese: true },
    { key: '用户名', value: loginName },
    ...(member ? [{ key: '党支部', value: member.orgName, chinese: true }] : []),
  ];
  // `||` makes an empty number show the prompt as well, which `??` would not. The prompt never
  // reaches the editor, because the page gets only the `type` and the editor reads the value from
  // the store. The row's title goes along too, so 电子邮箱 opens a page titled 修改电子邮箱.
  const contacts: (Field & { type: ContactField })[] = [
    { key: '手机号码', value: cellphone || '请完善手机号', type: 'cellphone' },
    { key: '固定电话', value: telephone, type: 'telephone' },
    { key: '电子邮箱', value: email, type: 'email' },
    { key: '家庭住址', value: address, type: 'address', chinese: true },
  ];

  return (
    <ScrollView style={styles.page}>
      <ListItem
        title="头像"
        rightComponent={
          <CachedImage
            source={{ uri: picture }}
            fallbackSource={defaultHead}
            style={styles.avatar}
            showPlaceholder={false}
          />
        }
        showRightArrow
        onPress={() => navigation.navigate('AvatarSetting', { url: picture ?? defaultHead })}
      />
      {fixed.map(({ key, value, chinese }) => (
        <ListItem key={key} title={key} rightTitle={shorten(value ?? '', chinese)} rightTitleStyle={valueStyle} />
      ))}
      <ListItem
        title="更多"
        showRightArrow
        onPress={() => navigation.navigate('MoreInformation', { title: userName })}
      />
      {DrawSepLine()}
      {contacts.map(({ key, value, chinese, type }) => (
        <ListItem
          key={key}
          title={key}
          rightTitle={shorten(value ?? '', chinese)}
          rightTitleStyle={valueStyle}
          showRightArrow
          onPress={() => navigation.navigate('EditInformation', { type, title: `修改${key}` })}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  avatar: { width: 48, height: 48, borderRadius: 24 },
  value: { color: themeVars.color_text_dark_gray },
});
