/*
 * Draws the head of a task: importance, name, labels, creator, time, status, a reason for
 * rejection and the evaluation. The status label shows the user's own part if he is involved and
 * the state of the task otherwise; on older servers a recalled task shows its own state to
 * everybody. A user who left his part unhandled also reads below the label that the task was
 * cancelled or finished. The evaluation is a small component of its own that renders nothing until
 * there is a grade or a remark.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Label } from '~/component/text/Label';
import { TagView } from '~/component/text/TagView';
import { timeText } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import type { TaskRecord } from '../api';
import { gradeText, statusLabel, userStatusLabel } from '../states';

interface TaskHeadProps {
  record: TaskRecord;
  isNew: boolean;
}

/**
 * Only these two states get the extra line under the label. Any other status finds undefined here
 * and adds nothing.
 */
const closed: Record<string, string | undefined> = { cancel: '已取消', finished: '已结束' };

function Evaluation({ record, isNew }: TaskHeadProps) {
  const { auditCode, auditMark, scoreType, score } = record;
  // One of the two is enough, so a remark without a grade is still shown.
  if (!auditCode && !auditMark) return null;
  // Older servers get one line of grade and remark, without points.
  if (!isNew) return <Text style={styles.grade}>{`${gradeText(auditCode)}:${auditMark ?? ''}`}</Text>;
  // A reward with score 5 reads 奖励:增加5分. Any other scoreType, also a missing one, is worded as a
  // deduction, and a missing score counts as 0.
  const points = `${scoreType === 'reward' ? '奖励:增加' : '惩罚:扣除'}${score ?? 0}分`;
  return <Text style={styles.grade}>{`评价:${gradeText(auditCode)} ${points}\n${auditMark ?? ''}`}</Text>;
}

/** What a task is called, who handed it out, and how it stands for the one who looks. */
export function TaskHead({ record, isNew }: TaskHeadProps) {
  const { status, userStatus, isInvolved } = record;
  // older servers call a finished task otherwise
  const ofTask = !isNew && status === 'finished' ? { ...statusLabel(status), text: '已结束' } : statusLabel(status);
  // there nobody waits for his part any more
  const isRecalled = !isNew && status === 'recall';
  // A label without a name turns into an empty list, which flatMap drops: the names 甲, undefined
  // and 乙 leave two tags. The name also serves as the React key.
  const labels = record.taskLabels.flatMap(({ labelName }) => labelName ?? []);
  return (
    <View style={styles.head}>
      <View style={[styles.line, styles.top]}>
        {record.important === 'important' && <Text style={styles.important}>重点任务</Text>}
        <Text style={styles.title}>{record.name}</Text>
      </View>
      {labels.length > 0 && (
        <View style={styles.labels}>
          {labels.map((name) => (
            <TagView key={name} title={name} />
          ))}
        </View>
      )}
      <View style={styles.line}>
        <Text style={themeText.fact}>{record.createByName}</Text>
        <View style={styles.divider} />
        <Text style={[themeText.fact, styles.time]}>{timeText(record.createdAt, 'YYYY-MM-DD HH:mm')}</Text>
        <View style={styles.status}>
          <Label state={isInvolved && !isRecalled ? userStatusLabel(userStatus) : ofTask} />
          {userStatus === 'unhandled' && !!closed[status] && <Text style={themeText.fact}>{closed[status]}</Text>}
        </View>
      </View>
      {!!record.reason && <Text style={styles.reason}>驳回理由：{record.reason}</Text>}
      <Evaluation record={record} isNew={isNew} />
    </View>
  );
}

const styles = StyleSheet.create({
  head: { padding: themeVars.space_xl, gap: themeVars.space_md, backgroundColor: themeVars.color_fill },
  line: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  top: { alignItems: 'flex-start' },
  important: {
    ...themeText.fact,
    paddingHorizontal: themeVars.space_xs,
    borderWidth: 1,
    borderRadius: themeVars.radius_xs,
    borderColor: themeVars.color_brand,
    color: themeVars.color_brand,
  },
  title: { ...themeText.title, flex: 1, fontWeight: 'bold' },
  labels: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -themeVars.space_sm },
  divider: { width: 1, height: 12, backgroundColor: themeVars.color_off },
  time: { flex: 1 },
  status: { alignItems: 'flex-end', gap: themeVars.space_xs },
  reason: { ...themeText.body, color: themeVars.color_brand },
  grade: { ...themeText.body, fontWeight: 'bold', color: themeVars.color_status_green },
});
