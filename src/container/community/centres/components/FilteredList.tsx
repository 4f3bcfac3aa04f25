/*
 * Shows a paged list under a bar that tells the current filter in words. The bar's button opens
 * the filter page with the current choice, and that page hands a new one back through
 * `finishBlock`, which stores it and refreshes the list. The stored filter feeds both the summary
 * and `rows`, whose result is spread into the list as props.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { RefreshList, type RefreshListHandle, type RefreshListProps } from '~/component/lists/RefreshList';
import { IconFont } from '~/component/pictures/IconFont';
import type { Paged } from '~/core/request/paged';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import type { CentreFilterResult } from '../api';

interface FilteredListProps<Row> extends Pick<RefreshListProps<Row>, 'renderItem' | 'initialNumToRender'> {
  rows: (filter: { serviceCenterId: string; name: string }) => Paged<Row>;
  /** Whether venues can be searched by name, too. */
  isShowArea: boolean;
}

/** What the service centres offer, under a bar that narrows it to one of them. */
export function FilteredList<Row>({ rows, isShowArea, ...rest }: FilteredListProps<Row>) {
  const navigation = usePageNavigation();
  const list = useRef<RefreshListHandle<Row>>(null);
  const [{ item, area }, setFilter] = useState<CentreFilterResult>({ item: { id: '', name: '' }, area: '' });
  // Id and name are picked one by one, since the record of a centre may hold an `area` of its own
  // that would replace the venue if it were spread here.
  const choose = () =>
    navigation.navigate('DQFWTipChoosePage', {
      isShowArea,
      area,
      id: item.id,
      name: item.name,
      finishBlock: (chosen) => {
        setFilter(chosen);
        // The ref is null while no list is mounted, and then there is nothing to refresh.
        list.current?.refresh();
      },
    });
  // Empty parts are dropped before joining, so a venue without a centre shows as "会议室" with no
  // comma in front. The `name` given to `rows` is the venue's; the centre goes by its id.
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <Text style={styles.summary} numberOfLines={1}>
          {[item.name, area].filter(Boolean).join(',')}
        </Text>
        <Touch style={styles.button} onPress={choose}>
          <Text style={themeText.body}>筛选</Text>
          <IconFont name="filter" size={16} color={themeVars.color_text_dark_gray} />
        </Touch>
      </View>
      <RefreshList {...rows({ serviceCenterId: item.id, name: area })} ref={list} {...rest} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  summary: { ...themeText.secondary, flex: 1 },
  button: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: themeVars.space_xs },
});
