/*
 * Draws the bar of buttons with which a user moves a running task on: recall, cancel and finish
 * when taskOperation is set, submit when taskEditable is set, nothing when neither is. A press
 * goes through one shared single-run guard, sends the operation and then reloads the task through
 * the handle.
 */
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { useSingleRun } from '~/component/buttons/useSingleRun';
import { sent } from '~/component/sent';
import { themeVars } from '~/theme/theme';
import { operate, type TaskOperation } from '../api';
import type { TaskHandle } from '../useTask';

/**
 * Keyed by the whole TaskOperation type, so a new operation doesn't compile until it has its texts
 * here.
 */
const words: Record<TaskOperation, { title: string; doing: string; done: string }> = {
  recall: { title: '撤销任务', doing: '正在撤销', done: '撤销成功' },
  cancel: { title: '取消任务', doing: '正在取消', done: '取消成功' },
  finish: { title: '完成任务', doing: '正在处理', done: '已完成' },
  submit: { title: '提交', doing: '正在提交', done: '提交成功' },
};

/** What the user may do with a running task. */
export function TaskActions({ handle, notice }: { handle: TaskHandle; notice: boolean }) {
  const { id, reload, taskEditable, taskOperation } = handle;
  /** One for all buttons: what is finished can't be called back in the same moment. */
  const run = useSingleRun((operation: TaskOperation) => {
    const { doing, done } = words[operation];
    const send = async () => {
      await operate(operation, id);
      // Part of send, so sending isn't over until the task has been read again, and a rejected
      // reload rejects send too.
      await reload();
    };
    // A refusal reloads as well, since the buttons on screen may rest on an outdated state of the
    // task.
    return sent(doing, send, done, { onRefusal: reload });
  });
  if (!taskEditable && !taskOperation) return null;
  const button = (operation: TaskOperation) => {
    // Submitting is the user's own part: it gets the filled button and a minimum width, and for a
    // notice it reads 已阅 instead of 提交.
    const isOwn = operation === 'submit';
    return (
      <PrimaryButton
        key={operation}
        hollow={!isOwn}
        title={isOwn && notice ? '已阅' : words[operation].title}
        style={[styles.button, isOwn && styles.own]}
        onPress={() => run(operation)}
      />
    );
  };
  return (
    <View style={styles.bar}>
      {taskOperation && (['recall', 'cancel', 'finish'] as const).map(button)}
      {taskEditable && button('submit')}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap', // four buttons in large letters need two lines
    gap: themeVars.space_md,
    padding: themeVars.space_lg,
    backgroundColor: themeVars.color_fill,
  },
  button: { flexGrow: 1, paddingHorizontal: themeVars.space_xs },
  own: { minWidth: '22%' },
});
