/*
 * Draws the course of a wish from top to bottom. `stepsOf` gives the steps in order, each with its
 * text, the record of who took it, if anyone has, and whether it is next. The code goes by place:
 * the second step is the approval and also shows the decision, and the third is the claim, where
 * users see themselves as "我". A change to the order in `stepsOf` has to be followed here.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Head } from '~/component/pictures/Head';
import { Label } from '~/component/text/Label';
import { millToDate } from '~/core/timeUtils';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import type { MicroWish, WishNode } from '../api';
import { stepsOf } from '../progress';

/** What the approver has decided; nothing while no result is recorded. */
function Decision({ node: { operatorResult, operatorDes } }: { node: WishNode }) {
  // Only `undefined` counts as no result; whatever else isn't "Pass", even an empty text, shows as
  // refused.
  if (operatorResult === undefined) return null;
  const isApproved = operatorResult === 'Pass';
  return (
    <View style={styles.decision}>
      <View style={styles.line}>
        <Text style={themeText.secondary}>审批结果：</Text>
        <Label status={isApproved ? Label.status.SUCCESS : Label.status.ERROR} text={isApproved ? '通过' : '驳回'} />
      </View>
      <Text style={themeText.secondary}>审批意见：{operatorDes || '--'}</Text>
    </View>
  );
}

/** The four steps of a wish, with who took them. */
export function WishProgress({ wish }: { wish: MicroWish }) {
  // May be undefined, as may a step's `operator`. The test for an operator below keeps two missing
  // ids from matching and showing "我".
  const ownId = useStoreState(({ myMes }) => myMes.id);
  // The outermost rails are made transparent rather than left out, since the upper one also holds
  // the first dot at its height. A dot turns green for the next step too, but the text only once
  // the step is taken.
  return stepsOf(wish).map(({ text, node, isNext }, place, steps) => (
    <View key={place} style={styles.step}>
      <View style={styles.track}>
        <View style={[styles.rail, !place && styles.noRail]} />
        <View style={[styles.dot, (!!node || isNext) && styles.reached]} />
        <View style={[styles.rail, styles.below, place === steps.length - 1 && styles.noRail]} />
      </View>
      <View style={styles.content}>
        <View style={styles.line}>
          {node && <Head avatar={node.operatorPic} />}
          <View style={styles.texts}>
            <Text style={[styles.text, !!node && styles.taken]}>{text}</Text>
            {node && (
              <Text style={themeText.secondary}>
                {place === 2 && node.operator && node.operator === ownId ? '我' : node.operatorName}
              </Text>
            )}
          </View>
          {node && <Text style={themeText.fact}>{millToDate(node.creatAt)}</Text>}
        </View>
        {place === 1 && node && <Decision node={node} />}
      </View>
    </View>
  ));
}

/**
 * Least height of a step's first line, from which the upper rail's length is derived.
 */
const firstLine = 44;

/**
 * The upper rail is the content's top padding plus 22 - 5 = 17 high, so the centre of the 10 high
 * dot lies 22 below that padding, halfway down a line of 44. A taller first line would leave the
 * dot above its middle.
 */
const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: themeVars.space_lg },
  track: { width: 10, alignItems: 'center' },
  // the dot stands beside the middle of the step's first line
  rail: { width: 2, height: themeVars.space_md + firstLine / 2 - 5, backgroundColor: themeVars.color_line },
  below: { flex: 1 },
  noRail: { backgroundColor: 'transparent' },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: themeVars.color_off },
  reached: { backgroundColor: themeVars.color_status_green },
  content: { flex: 1, paddingVertical: themeVars.space_md, gap: themeVars.space_md },
  line: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, minHeight: firstLine, justifyContent: 'center', gap: themeVars.space_xs },
  text: themeText.body,
  taken: { fontWeight: 'bold', color: themeVars.color_status_green },
  decision: {
    padding: themeVars.space_lg,
    gap: themeVars.space_md,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill_base,
  },
});
