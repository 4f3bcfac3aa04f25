/*
 * Two rows for lists of evaluations, both drawn by ListItem and without state of their own. The
 * first takes its texts from the caller and has themeState turn the status and the list it stands
 * in into a tag. The second takes a member's participation and has progressOf work out its text
 * and colours. A press goes straight to the caller.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { StatusTag } from '~/component/status/StatusTag';
import { themeText, themeVars } from '~/theme/theme';
import type { ThemeParticipation } from '../api';
import { progressOf, themeState } from '../states';

interface CommonListStateCellProps {
  title?: string;
  leftContent: string;
  status?: string;
  /** Of the list that it stands in, as a text. */
  pageType: string;
  onPress: () => void;
}

/** An evaluation in a list. */
export default function CommonListStateCell({
  title,
  leftContent,
  status,
  pageType,
  onPress,
}: CommonListStateCellProps) {
  // large letters would cut off when it ends
  const lines = useWindowDimensions().fontScale > 1 ? 2 : 1;
  return (
    <ListItem
      title={title}
      titleStyle={styles.title}
      titleNumberOfLines={lines}
      subTitle={leftContent}
      subTitleNumberOfLines={lines}
      subTitleStyle={themeText.fact}
      rightComponent={<StatusTag state={themeState(status, pageType)} />}
      style={styles.row}
      onPress={onPress}
    />
  );
}

/**
 * All of the participation is optional here, since OwnTasks spreads a record that can still be
 * undefined.
 */
interface DemocraticCommentCellProps extends Partial<Omit<ThemeParticipation, 'id'>> {
  title: string;
  onPress: () => void;
}

/** One of the two tasks of a member, and how far it is. */
export function DemocraticCommentCell({ title, onPress, ...participation }: DemocraticCommentCellProps) {
  // The title is a key as well as a label: progressOf tells by it which of the two tasks to
  // describe. For 互相评价 with his own grade given and 3 of 5 finished, the text says 3 done and 2 to
  // go.
  const { titleColor, text, color } = progressOf(title, participation);
  return (
    <ListItem
      title={title}
      titleStyle={[styles.title, { color: titleColor }]}
      subTitle={text}
      subTitleStyle={[styles.progress, { color }]}
      subTitleNumberOfLines={2}
      showRightArrow
      style={styles.task}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 68 },
  task: { minHeight: 72, marginTop: themeVars.space_md },
  title: { fontWeight: 'bold' },
  progress: { ...themeText.body, fontWeight: 'bold' },
});
