/*
 * Takes an organisation's scores for one attendee, or shows those already given. Loading brings
 * the items to score and, for a scored person, the stored evaluation; scoreOf then feeds both the
 * fields and submit. Once draws is above zero the single scores no longer matter: the fields are
 * locked and zeros are sent. A refused submission looks whether scores exist by now and, if so,
 * turns the page read-only through finish.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { GrowingTextInput } from '~/component/fields/GrowingTextInput';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { ListItem } from '~/component/rows/ListItem';
import { sent } from '~/component/sent';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { evaluationItems, evaluationOf, type AttendanceRow, type EvaluationItem, type OrgEvaluation } from '../api';
import { NumberStepper } from '../components/NumberStepper';
import { partyAppointmentTypes as types } from '../store';

/** What is wrong with the scores, if anything. */
export function problemWith(scores: readonly (string | undefined)[]): string | undefined {
  for (const score of scores) {
    // Must come before Number, which turns '' and blanks into 0 and would let an empty field pass
    // as a score.
    if (!score?.trim()) return '所有分数都必填，请检查';
    const value = Number(score);
    // Put as a negated range so that NaN fails too: 'abc' gives NaN, both comparisons are false
    // and the range message is returned, as it is for '101'.
    if (!(value >= 0 && value <= 100)) return '分数为0-100';
  }
  return undefined;
}

/**
 * Used when the page is opened without data. Its score is undefined, so no stored evaluation is
 * asked for.
 */
const nobody = {} as AttendanceRow;

/** The organisation's scores for one attendee, to be given once. */
export default function EvaluatePerson({ params }: PageProps<'EvaluatePerson'>) {
  const { data: person = nobody } = params;
  const [finish, setFinish] = useState(!!params.finish);
  const [items, setItems] = useState<EvaluationItem[]>([]);
  const [stored, setStored] = useState<OrgEvaluation>({});
  const [draws, setDraws] = useState(0);
  const [details, setDetails] = useState('');
  // Raw text by the item's place in items, checked only on submit. It outlasts a change of draws:
  // the fields go blank while draws is above 0 and show the text again at 0.
  const [typed, setTyped] = useState<Record<number, string>>({});
  // Scores are still text here, so a typed '0' counts as entered, while a field emptied again
  // doesn't.
  const leave = useLeaveQuestion(() => !finish && (!!draws || !!details || Object.values(typed).some(Boolean)));

  const show = (given: OrgEvaluation) => {
    setStored(given);
    setDraws(given.draws || 0);
  };
  const { view } = useRecord(
    async () => {
      const found = await evaluationItems();
      // State is set only after both answers are in. If this second request fails on the first
      // load, items stays empty and hasData false, instead of fields appearing without the scores
      // already given.
      const given = person.organizationScore === undefined ? {} : await evaluationOf(person.id);
      setItems(found);
      show(given);
    },
    { onFailure() {} },
  );

  // A stored score wins over typed text, and ?? keeps a stored 0 as '0'. Stored scores are matched
  // to items by name, typed ones by place.
  const scoreOf = ({ name }: EvaluationItem, place: number) =>
    String(stored.evaluations?.find((entry) => entry.name === name)?.score ?? typed[place] ?? '');
  const submit = async () => {
    // With draws above zero the check is skipped, as the typed scores aren't sent: draws 2 and two
    // items give an evaluations list with two zeros.
    const problem = draws ? undefined : problemWith(items.map(scoreOf));
    if (problem) return Toast.fail(problem, 1);
    const data: OrgEvaluation = {
      draws,
      ...(details && { drawsDescription: details }),
      evaluations: items.map((item, place) => ({ name: item.name, score: draws ? 0 : scoreOf(item, place) })),
    };
    const send = () => store.dispatch(loadAsync(types.EVALUATE_PERSON, { id: person.id, data }));
    /** Somebody else may have scored the person meanwhile. */
    const onRefusal = async () => {
      // A failed read is treated like one without scores: the form stays open with what was typed.
      const given = await evaluationOf(person.id).catch(() => undefined);
      if (!given?.evaluations?.length) return;
      show(given);
      // This also makes the check for leave false, since what was entered can no longer be sent.
      setFinish(true);
    };
    if (!(await sent('正在提交...', send, undefined, { onRefusal }))) return undefined;
    Toast.info('评价成功', 1);
    return leave();
  };

  return (
    <RequestStatusView {...view} hasData={!!items.length}>
      <ScrollView style={styles.page} keyboardShouldPersistTaps="handled">
        <ListItem
          title="红线触碰情况"
          {...(finish
            ? { rightTitle: String(draws), rightTitleStyle: themeText.secondary }
            : { rightComponent: <NumberStepper min={0} value={draws} onChange={setDraws} /> })}
        />
        {draws > 0 &&
          (finish ? (
            <Text style={styles.details}>红线触碰详情：{stored.drawsDescription}</Text>
          ) : (
            <GrowingTextInput
              placeholder="请输入红色触碰详情"
              value={details}
              onChangeText={setDetails}
              style={styles.details}
            />
          ))}
        {items.map((item, place) => (
          <LabeledTextInput
            key={item.id}
            label={item.name}
            keyboardType="numeric"
            editable={!finish && !draws}
            value={draws ? '' : scoreOf(item, place)}
            placeholder={draws ? '0' : '0-100分'}
            onChangeText={(text) => setTyped((scores) => ({ ...scores, [place]: text }))}
          />
        ))}
        {!finish && draws > 0 && <Text style={styles.notice}>存在红线触碰，本次体检组织综评计为0分</Text>}
        {!finish && <PrimaryButton title="提交" style={styles.button} onPress={submit} />}
      </ScrollView>
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  details: { ...themeText.reading, padding: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  notice: { ...themeText.body, padding: themeVars.space_xl, color: themeVars.color_brand },
  button: { margin: themeVars.space_xl },
});
