/*
 * Draws one row of the list of summaries, with its theme, its type and time, and a tag for its
 * state. Tapping the row is left to the caller's onPress. The swipe button opens an action sheet,
 * and only its first option sends the deletion. The row never touches the list itself: it reports
 * the outcome through onDeleted or onFailed, and the owner of the list updates its rows.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { useSingleRun } from '~/component/buttons/useSingleRun';
import { Toast } from '~/component/LGWidget/Toast';
import { Action } from '~/component/popups/Action';
import { SwipeActionRow } from '~/component/rows/SwipeActionRow';
import { sent } from '~/component/sent';
import { StatusTag } from '~/component/status/StatusTag';
import { millToString } from '~/core/timeUtils';
import { lines } from '~/theme/lines';
import { themeText, themeVars } from '~/theme/theme';
import { deleteSummary, summaryStatus, type SummaryRow } from '../api';
import { summaryStates } from '../states';

interface SummaryItemProps {
  item: SummaryRow;
  onPress: () => void;
  onDeleted: () => void;
  /** Also where it was deleted and the reply was lost. */
  onFailed: () => void;
}

/** A summary of the user's own; a swipe offers to delete it. */
export function SummaryItem({ item, onPress, onDeleted, onFailed }: SummaryItemProps) {
  const { id, theme, type, createdAt, status } = item;
  // Follows the system's font scale, so that larger text has room: 81 at scale 1, 121.5 at scale
  // 1.5.
  const height = 81 * useWindowDimensions().fontScale;
  // Confirming again while the first request is still running sends no second deletion.
  const remove = useSingleRun(async () => {
    const onFailure = () => {
      Toast.fail('删除失败');
      onFailed();
    };
    // onDeleted needs a truthy result from sent; a failure is reported through onFailure instead.
    if (await sent(undefined, () => deleteSummary(id), undefined, { onFailure })) onDeleted();
  });
  const ask = () => {
    // The swiped row is closed before the question appears, so a cancelled deletion doesn't leave
    // its button showing.
    SwipeActionRow.CloseSwipeAction();
    Action.showActionSheetWithOptions(
      { title: '确定删除？', options: ['删除', '取消'], destructiveButtonIndex: 0, cancelButtonIndex: 1 },
      (choice) => {
        // 0 is the place of 删除 in the options above; cancelling gives another index and changes
        // nothing.
        if (choice === 0) void remove();
      },
    );
  };
  const action = (
    <Touch style={styles.action} onPress={ask}>
      <Text style={styles.word}>删除</Text>
    </Touch>
  );
  return (
    <SwipeActionRow height={height} actions={[action]}>
      <Touch style={styles.row} onPress={onPress}>
        <View style={styles.texts}>
          <Text style={styles.theme} numberOfLines={lines(1)}>
            {theme}
          </Text>
          <Text style={themeText.fact} numberOfLines={1}>
            {`${type ?? ''}\u00a0\u00a0\u00a0${millToString(createdAt) ?? ''}`}
          </Text>
        </View>
        <StatusTag state={summaryStates[status === summaryStatus.draft ? 'DRAFT' : 'RELEASE']} />
      </Touch>
    </SwipeActionRow>
  );
}

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
  },
  texts: { flex: 1, gap: themeVars.space_md },
  theme: themeText.title,
  action: {
    width: 58,
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: themeVars.color_brand,
  },
  word: { ...themeText.body, color: themeVars.color_fill },
});
