/*
 * Extends the evaluation form with points and labels. Their states live here and reach the form as
 * `more`, while `changed` tells it whether one of them differs from its start. Labels are chosen
 * on another page, which hands them back through `setLabels`.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '~/component/buttons/IconButton';
import { Chips } from '~/component/fields/Chips';
import { KindChoice } from '~/component/fields/KindChoice';
import { ListItemRow } from '~/component/rows/ListItemRow';
import { SelectCell } from '~/component/rows/SelectCell';
import type { LabelRecord } from '~/container/app/InnerActivity/planning/api';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { EvaluationForm } from '../components/EvaluationForm';

const most = 10;
/**
 * Both the score at the start and the one that `changed` compares with, so going up to 3 and back
 * to 2 counts as no change.
 */
const usual = 2;

/** Newer servers give or take points, and labels. */
export default function V20TaskEvaluation({ navigation, params: { taskId } }: PageProps<'V20TaskEvaluation'>) {
  const [punishes, setPunishes] = useState(false);
  const [score, setScore] = useState(usual);
  const [labels, setLabels] = useState<LabelRecord[]>([]);
  // Makes a press handler for a fixed step and holds the score between 0 and `most`: at 10 a plus
  // leaves 10, at 0 a minus leaves 0. It works on the latest score, so quick presses add up.
  const step = (by: number) => () => setScore((points) => Math.min(most, Math.max(0, points + by)));
  // The score carries no sign; the direction goes into `scoreType`. Taking 3 points is sent as
  // score 3 with 'punish'.
  return (
    <EvaluationForm
      taskId={taskId}
      changed={punishes || score !== usual || labels.length > 0}
      more={{ score, scoreType: punishes ? 'punish' : 'reward', labelIds: labels.map(({ id }) => id) }}
    >
      <KindChoice caption="奖励类型" labels={['奖励', '惩罚']} isSecond={punishes} onChange={setPunishes} />
      <ListItemRow
        title="积分"
        titleStyle={styles.label}
        splitHeight={1}
        rightComponent={
          <View style={styles.points}>
            <IconButton icon="minus" label="减少" size={18} color={themeVars.color_text_dark_gray} onPress={step(-1)} />
            <Text style={styles.score}>{score}</Text>
            <IconButton icon="plus" label="增加" size={18} color={themeVars.color_brand} onPress={step(1)} />
          </View>
        }
      />
      <SelectCell
        title="标签"
        onPress={() => navigation.navigate('SelectLabel', { selectedLabels: labels, onSelected: setLabels })}
      />
      <Chips entries={labels} isChosen={() => true} />
    </EvaluationForm>
  );
}

const styles = StyleSheet.create({
  label: { fontWeight: 'normal' },
  points: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  score: { ...themeText.title, minWidth: 28, textAlign: 'center' },
});
