import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '../../../../component/buttons/Touch';
import { RefreshList, type RefreshListHandle } from '../../../../component/lists/RefreshList';
import { IconFont } from '../../../../component/pictures/IconFont';
import { usePageNavigation } from '../../../../navigation/PageContext';
import { themeText, themeVars } from '../../../../theme/theme';
import { activities, type DQHDRecord } from '../api';
import { DQHDItem } from '../components/DQHDItem';

const renderItem = ({ item }: { item: DQHDRecord }) => <DQHDItem item={item} />;
const everything = { item: { id: '', name: '' }, area: '' };

/** The activities of the service centres. */
export default function DQHD() {
  const navigation = usePageNavigation();
  const list = useRef<RefreshListHandle>(null);
  const [{ item, area }, setFilter] = useState(everything);
  const choose = () =>
    navigation.navigate(
      'DQFWTipChoosePage' as never,
      {
        isShowArea: true,
        area,
        ...item,
        finishBlock(chosen: typeof everything) {
          setFilter(chosen);
          list.current?.refresh();
        },
      } as never,
    );
  return (
    <>
      <View style={styles.bar}>
        <Text style={styles.filter} numberOfLines={1}>
          {[item.name, area].filter(Boolean).join(',')}
        </Text>
        <Touch style={styles.choose} onPress={choose}>
          <IconFont name="filter" size={16} color={themeVars.color_text_dark_gray} />
          <Text style={themeText.secondary}>筛选</Text>
        </Touch>
      </View>
      <RefreshList ref={list} {...activities({ name: area, serviceCenterId: item.id })} renderItem={renderItem} />
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 10,
    paddingLeft: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  filter: { ...themeText.secondary, flexShrink: 1, maxWidth: '70%' },
  choose: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_xs,
    marginLeft: 'auto',
    paddingHorizontal: themeVars.space_xl,
  },
});
