/*
 * Lists the user's own summaries and opens each where it can be shown: RTF ones in the host's
 * editor, others in EditLearningSummary. The host answers with events that reload the list, open a
 * portrait or start sharing. The portrait event is matched to a summary through a ref that keeps
 * the row last handed to the editor. Rows are written in place after an edit, filtered out after a
 * deletion, or loaded anew.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import type { ListRenderItemInfo } from 'react-native';
import { IconButton } from '~/component/buttons/IconButton';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { jsonRecord } from '~/core/jsonRecord';
import { ServerVersion } from '~/core/serverVersion';
import { callOnceInInterval } from '~/core/tapGuard';
import type { PageNavigation, PageProps } from '~/navigation/navigation.types';
import { useReturn } from '~/navigation/PageContext';
import { onHostEvent } from '~/platform/hostEvents';
import { ownSummaries, type SummaryRow } from '../api';
import { SummaryItem } from '../components/SummaryItem';
import { openEditor } from '../openEditor';

const keyOf = ({ id }: SummaryRow) => id;

/** What the user has written about learning. */
export default function LearningSummaryList({ navigation, params: { title } }: PageProps<'LearningSummaryList'>) {
  const list = useRef<RefreshListHandle<SummaryRow>>(null);
  const reload = () => list.current?.refresh(true);
  /** The page of a summary writes its changes into the row itself. */
  const [keepsRows, keepRows] = useState(false);
  // Keeping the rows lasts for one return only; the next one loads them again unless another plain
  // text summary was opened.
  useReturn(() => keepRows(false));

  /** The summary that the host's editor shows. */
  const shown = useRef<SummaryRow>(undefined);
  useEffect(() => {
    const stops = [
      onHostEvent('NativeEvent_LearnAddEnd', reload),
      onHostEvent('NativeEvent_LookPortrait', () => {
        const item = shown.current;
        // The editor may show somebody else's summary, opened from a page above this one.
        if (item && navigation.isFocused()) {
          navigation.navigate('LearningSummaryPortrait', { id: item.id, type: 'RTF', item });
        }
      }),
      onHostEvent('NativeEvent_LearnShare', (json) => {
        // Damaged JSON yields no id, and without an id no page opens.
        const { theme, id } = jsonRecord(json) ?? {};
        if (id) navigation.navigate('PublishTimeLine', { type: 'XXZJ', data: { title: theme, source: id, image: '' } });
      }),
    ];
    return () => stops.forEach((stop) => stop());
  }, [navigation]);

  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<SummaryRow>) => {
      const open = () => {
        if (item.txtType === 'RTF') {
          // The row is remembered inside the guard, so that after two quick taps on different rows
          // it is still the one the editor really opened.
          return callOnceInInterval(() => {
            shown.current = item;
            openEditor(item);
          });
        }
        // Set before leaving, so that the list already knows on return that it must not reload
        // over the row that refreshCell wrote.
        keepRows(true);
        return navigation.navigate('EditLearningSummary', {
          id: item.id,
          title: title || '学习总结',
          refreshCell(theme, status, type) {
            // The place is looked up by id at the time of the call, as the rows may have moved
            // since the tap. A list that is gone or no longer holds the summary gives -1, and
            // nothing is written.
            const place = list.current?.getDataSource().findIndex(({ id }) => id === item.id) ?? -1;
            if (place >= 0) list.current!.refreshItem(place, { ...item, theme, status, type });
          },
        });
      };
      const forget = () => {
        // The row disappears at once, without waiting for the reload that follows.
        const rows = list.current?.getDataSource() ?? [];
        list.current?.setDataSource(rows.filter(({ id }) => id !== item.id));
        reload();
      };
      return <SummaryItem item={item} onPress={open} onDeleted={forget} onFailed={reload} />;
    },
    [navigation, title],
  );
  return (
    <RefreshList
      {...ownSummaries()}
      ref={list}
      renewsOnReturn={!keepsRows}
      emitOnBeginDrag
      keyExtractor={keyOf}
      renderItem={renderItem}
    />
  );
}

LearningSummaryList.navigationOptions = ({ navigation }: { navigation: PageNavigation }) => ({
  headerRight: (
    <IconButton
      icon="plus"
      label="新增"
      onPress={() =>
        ServerVersion.compatible_2_0_0() ? callOnceInInterval(openEditor) : navigation.navigate('EditLearningSummary')
      }
    />
  ),
});
