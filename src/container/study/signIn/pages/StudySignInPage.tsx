/*
 * Shows the user's points, the sign-ins so far and the question of the day, and sends the chosen
 * answer as the sign-in. The server's record comes through useRecord; the page itself keeps only
 * the choice and the day that it counts as today. Whether today is done decides between the user's
 * choice and the server's answer, and locks the question and the button. Once an answer has been
 * sent, the record is loaded again whether or not that succeeded, so what is shown follows the
 * server.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ArcHeader } from '~/component/bars/ArcHeader';
import { BigButton } from '~/component/buttons/BigButton';
import { startOfDay } from '~/component/calendar/monthGrid';
import { isHeldBack } from '~/component/isHeldBack';
import { shownAnswer } from '~/component/questions/questions';
import { QuestionView } from '~/component/questions/QuestionView';
import { sent } from '~/component/sent';
import { NoDataView } from '~/component/status/NoDataView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { LNG } from '~/component/text/LNG';
import { dayjs, millToString } from '~/core/timeUtils';
import { useServerMoment } from '~/core/useMoment';
import { themeText, themeVars } from '~/theme/theme';
import { signInForStudy, todaysQuestion, type StudySignInRecord } from '../api';

/** White texts must stay on the red ground. */
const onArc = 1.2;

/**
 * Sets the user's answer against the right one, both put into words by shownAnswer. Without an
 * answer of the user's own, that half of the sentence is left out.
 */
function Result({ record: { result, answer, question } }: { record: StudySignInRecord }) {
  const said = (key?: string) => shownAnswer(question?.qtype, key);
  const own = answer ? `你的答案是：${said(answer)}，` : '';
  return (
    <View style={styles.result}>
      <Text style={[styles.verdict, !result && styles.wrong]}>
        {LNG(result ? '回答正确您真棒' : '回答错误明天继续努力')}
      </Text>
      <Text style={themeText.body}>{`${own}正确答案是：${said(question?.content?.answer)}`}</Text>
    </View>
  );
}

/** Answering the question of the day signs the user in for study. */
export default function StudySignInPage() {
  const { record, status, load } = useRecord(todaysQuestion, { onFailure() {}, renewsOnReturn: true });
  // Left open overnight, it no longer says that today is done, even when the new question can't be had at once.
  const [today, begin] = useState(() => startOfDay(Date.now()));
  // `today` has to move on together with the load: the moment waited for is derived from it, and
  // would otherwise stay at a midnight that has passed.
  useServerMoment(dayjs(today).add(1, 'day').valueOf(), () => {
    begin(startOfDay(Date.now()));
    void load();
  });
  // Until a record is there, the empty defaults let the page draw itself with no question and an
  // empty id.
  const { question, credit, signCount, latestSignin, result } = record ?? {};
  // Even a record that says so does not count unless the latest load succeeded.
  const alreadySignin = status === 'success' && !!record?.alreadySignin;
  const { id = '', qtype, content } = question ?? {};
  /** Of the day that it was chosen on. */
  const [chosen, choose] = useState({ id, answer: '' });
  // A choice holds only for the id that it was made with. If it was made for 'q' and a reload
  // brings 'next', the answer becomes empty and the button is disabled, with no effect needed to
  // clear the old choice. Once the user is signed in, the answer from the server takes its place.
  const answer = (alreadySignin ? record?.answer : chosen.id === id && chosen.answer) || '';
  const submit = async () => {
    if (isHeldBack()) return;
    // Without a truthy result it is open whether the answer arrived. The choice is left alone
    // then, so it still stands if the same question comes back and can be sent again.
    const isIn = await sent(`${LNG('正在提交答卷')}...`, () => signInForStudy(answer, id));
    if (isIn) await load(); // the question as it was is not shown again
    else void load(true); // it may have arrived all the same, or its day be over
  };

  // Dashes stand for what is not known: without a record the points read '--', while a record
  // without credit reads 0.00 and one with 12.5 reads 12.50. A signCount of 0 shows as dashes too.
  // The question is told whether the answer is right only after the sign-in; until then it gets
  // undefined, as false would call the choice wrong.
  return (
    <View style={styles.page}>
      <ArcHeader height={150} />
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <Text
          style={styles.points}
          maxFontSizeMultiplier={onArc}
        >{`${record ? (Number(credit) || 0).toFixed(2) : '--'} 积分`}</Text>
        <View style={styles.facts}>
          <Text style={styles.fact} maxFontSizeMultiplier={onArc}>
            {LNG('已签到v次', signCount || '--')}
          </Text>
          <Text
            style={styles.fact}
            maxFontSizeMultiplier={onArc}
          >{`${LNG('上次签到时间')}：${millToString(latestSignin) ?? '----/--/-- --:--:--'}`}</Text>
        </View>
        <View style={styles.card}>
          <RequestStatusView status={status} onReload={() => void load()}>
            {question ? (
              <QuestionView
                title={content?.title}
                type={qtype}
                options={content?.choices}
                disabled={alreadySignin}
                selectedAnswer={answer}
                selectedAnswerIsRight={alreadySignin ? !!result : undefined}
                onSelectChanged={(given) => choose({ id, answer: given })}
              />
            ) : (
              <NoDataView message="今日暂无题目" />
            )}
            {record && alreadySignin && <Result record={record} />}
          </RequestStatusView>
        </View>
      </ScrollView>
      <BigButton
        title={LNG(alreadySignin ? '今日已签到' : '答题签到')}
        disabled={alreadySignin || !answer || status !== 'success'}
        onPress={submit}
        style={styles.button}
      />
    </View>
  );
}

/**
 * `wrong` holds a colour and nothing else: it is laid over `verdict`, whose green it replaces.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, padding: themeVars.space_xl },
  points: { fontSize: themeVars.font_size_display, fontWeight: 'bold', color: themeVars.color_fill },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: themeVars.space_xs,
    marginVertical: themeVars.space_lg,
  },
  fact: { fontSize: themeVars.font_size_caption_sm, color: themeVars.color_fill },
  card: {
    minHeight: 240,
    paddingBottom: themeVars.space_xl,
    borderRadius: themeVars.radius_sm,
    backgroundColor: themeVars.color_fill,
  },
  result: { padding: themeVars.space_xl, gap: themeVars.space_sm },
  verdict: { ...themeText.title, fontWeight: 'bold', color: themeVars.color_status_green },
  wrong: { color: themeVars.color_brand },
  button: { paddingTop: themeVars.space_lg },
});
