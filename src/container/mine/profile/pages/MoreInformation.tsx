/*
 * Lists further facts from the stored profile as read-only rows. Each value is cut to what a row
 * holds, and only a row that was cut can be pressed, which opens the whole text on `LongStr`.
 */
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { millToDate } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { shorten } from '../shorten';

/** What else is known of the user. None of it can be changed here. */
export default function MoreInformation({ navigation }: PageProps<'MoreInformation'>) {
  const { gender, ethnicity, degreeChar, identity, workplace, member } = useStoreState((state) => state.myMes);
  // `key` is both the title and the React key, so it must be unique. `chinese` picks the shorter
  // limit of 11 characters instead of 18.
  const rows: { key: string; value?: string | null; chinese?: boolean }[] = [
    { key: '性别', value: gender, chinese: true },
    { key: '民族', value: ethnicity, chinese: true },
    { key: '学历', value: degreeChar, chinese: true },
    { key: '身份证号', value: identity },
    { key: '工作单位', value: workplace, chinese: true },
  ];
  // The party rows exist only for a user with a `member` record; for others they are left out
  // rather than shown empty.
  if (member) {
    rows.push(
      { key: '入党日期', value: millToDate(member.dateOfProbationaryMember) },
      { key: '转正日期', value: millToDate(member.dateOfOfficialMember) },
      { key: '党员类别', value: member.category, chinese: true },
    );
  }
  const valueStyle = [styles.value, { maxWidth: useWindowDimensions().width - 100 }];
  return (
    <ScrollView style={styles.page}>
      {rows.map(({ key, value, chinese }) => {
        const text = value ?? '';
        // `shorten` returns the text itself when it fits, so comparing the two tells whether
        // something was cut. An identity of 18 characters just fits and gets no arrow, while a
        // workplace of 12 shows 11 and "..." and opens in full.
        const shown = shorten(text, chinese);
        const open = () => navigation.navigate('LongStr', { title: key, value: text });
        return (
          <ListItem
            key={key}
            title={key}
            rightTitle={shown}
            rightTitleStyle={valueStyle}
            rightTitleNumberOfLines={2}
            showRightArrow={shown !== text}
            onPress={shown === text ? undefined : open}
          />
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  value: { minWidth: 200, textAlign: 'right', color: themeVars.color_text_dark_gray },
});
