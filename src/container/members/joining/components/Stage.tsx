/*
 * Draws one stage with its icon, and fetches the stage's tasks the first time it is opened. The
 * tasks are then kept in the component's state, so folding and unfolding again costs no request.
 * They last as long as the component stays mounted. When folded, a short line leads on to the next
 * stage; when unfolded, the border of the task list takes its place.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { Toast } from '~/component/LGWidget/Toast';
import { IconFont } from '~/component/pictures/IconFont';
import { ArrowIcon } from '~/component/rows/ArrowIcon';
import { failureText } from '~/core/request/failure';
import { themeText, themeVars } from '~/theme/theme';
import { getStageTasks, type PartyJoinStage, type PartyJoinTask } from '../api';

interface StageProps {
  applicationId: string;
  stage: PartyJoinStage;
  isLast: boolean;
}

const { color_text_base: dark, color_text_light_grey: pale } = themeVars;
/**
 * The status picks icon, colour and spoken word. One without an entry here, or a missing one,
 * falls back to notYet.
 */
const looks: Record<string, { icon: string; color: string; word: string } | undefined> = {
  HANDLING: { icon: 'clock', color: dark, word: '进行中' },
  PASS: { icon: 'chosen', color: dark, word: '已通过' },
};
const notYet = { icon: 'notChosen', color: pale, word: '未开始' };

/** A stage on the way into the party; a tap shows its tasks. */
export function Stage({ applicationId, stage: { id, flowName, status = '' }, isLast }: StageProps) {
  // Undefined means not fetched yet. An empty list counts as fetched and isn't asked for again.
  const [tasks, setTasks] = useState<PartyJoinTask[]>();
  const [unfold, setUnfold] = useState(false);
  const { icon, color, word } = looks[status] ?? notYet;
  // Fetches before it unfolds, so the list never opens without an answer. If the request fails,
  // tasks stays undefined and the fold as it was; the user sees a message, and the next tap asks
  // again.
  const open = async () => {
    try {
      // The assertion on id holds because the row is disabled for a stage without one.
      if (!tasks) setTasks(await getStageTasks(applicationId, id!));
      setUnfold((before) => !before);
    } catch (error) {
      Toast.fail(failureText(error));
    }
  };
  return (
    <View>
      <Touch quiet disabled={!id} style={styles.row} aria-expanded={id ? unfold : undefined} onPress={open}>
        <View accessible accessibilityLabel={word}>
          <IconFont name={icon} size={20} color={status === 'PASS' ? themeVars.color_status_green : color} />
        </View>
        <Text style={[styles.name, { color }]}>{flowName}</Text>
        {!!id && <ArrowIcon direction={unfold ? 'up' : 'down'} />}
      </Touch>
      {unfold ? (
        <View style={styles.tasks}>
          {tasks?.map((task, place) => (
            <Text key={place} style={[themeText.body, { color: task.status === 'PASS' ? dark : pale }]}>
              {task.taskName}
            </Text>
          ))}
        </View>
      ) : (
        !isLast && <View style={styles.line} />
      )}
    </View>
  );
}

/**
 * The left margin of 10 is half the icon's size of 20, which puts both the line and the border of
 * the task list below the icon's middle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: themeVars.space_lg },
  name: { ...themeText.title, flex: 1 },
  line: { width: 1, height: 26, marginLeft: 10, backgroundColor: themeVars.color_off },
  tasks: {
    gap: themeVars.space_md,
    marginLeft: 10,
    paddingLeft: themeVars.space_xl + 5,
    paddingVertical: themeVars.space_md,
    borderLeftWidth: 1,
    borderLeftColor: themeVars.color_off,
  },
});
