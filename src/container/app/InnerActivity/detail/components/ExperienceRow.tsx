/*
 * Shows one entry with its author, text and time, and lets the author delete it. The way of a
 * deletion is askToRemove, then remove, then the parent's onDeleted; the row never takes itself
 * away but leaves that to the list that holds it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { Toast } from '~/component/LGWidget/Toast';
import { Head } from '~/component/pictures/Head';
import { IconFont } from '~/component/pictures/IconFont';
import { ask } from '~/component/popups/ask';
import { sent } from '~/component/sent';
import { getTime } from '~/core/timeUtils';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { deleteExperience, type ExperienceRecord } from '../api';

interface ExperienceRowProps {
  item: ExperienceRecord;
  /**
   * Called only after the deletion went through, with the id by which the parent finds the row.
   */
  onDeleted: (id: string) => void;
  /** It may have been deleted already. */
  onRefusal: () => void;
}

/** One experience; its author can take it back. */
export function ExperienceRow({ item, onDeleted, onRefusal }: ExperienceRowProps) {
  // Compares the signed-in user's id with the entry's createdBy; only a match brings the delete
  // button.
  const isOwn = useStoreState(({ myMes }) => myMes.id) === item.createdBy;
  const remove = async () => {
    // A falsy result ends the removal here, so neither the message nor onDeleted follows. The
    // request is handed over as a function, which lets sent start it, and onRefusal goes along in
    // the options instead of being called here.
    if (!(await sent('正在提交...', () => deleteExperience(item.id), undefined, { onRefusal }))) return;
    Toast.info('删除成功', 1);
    onDeleted(item.id);
  };
  // Nothing is sent before the user confirms: remove hangs on the first button alone, and the
  // other one has no handler.
  const askToRemove = () =>
    ask('注意', '确定删除此内容？', [
      { text: '确定', onPress: remove },
      { text: '取消', style: 'cancel' },
    ]);
  return (
    <View style={styles.row}>
      <Head avatar={item.userAvatar} />
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text style={styles.name} numberOfLines={1}>
            {item.userName}
          </Text>
          {isOwn && (
            <Touch accessibilityLabel="删除心得" onPress={askToRemove}>
              <IconFont name="delete" size={18} color={themeVars.color_text_dark_gray} />
            </Touch>
          )}
        </View>
        <Text style={styles.text}>{item.feeling}</Text>
        <Text style={styles.time}>{getTime(item.createdAt)}</Text>
      </View>
    </View>
  );
}

/**
 * The flex on texts and on name makes them take the free width, so a long name is cut to one line
 * and the delete button keeps its place at the edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    padding: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
  },
  texts: { flex: 1, gap: themeVars.space_sm },
  head: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, ...themeText.title, fontWeight: 'bold' },
  text: { ...themeText.title, lineHeight: 24 },
  time: { ...themeText.fact },
});
