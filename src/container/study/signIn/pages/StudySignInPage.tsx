import { useCallback, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ArcHeader } from '~/component/bars/ArcHeader';
import { BigButton } from '~/component/buttons/BigButton';
import { Toast } from '~/component/LGWidget/Toast';
import { shownAnswer } from '~/component/questions/questions';
import { QuestionView } from '~/component/questions/QuestionView';
import { NoDataView } from '~/component/status/NoDataView';
import { RequestStatusView, type RequestStatus } from '~/component/status/RequestStatusView';
import { LNG } from '~/component/text/LNG';
import { failureText } from '~/core/request/failure';
import { millToString } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import { signInForStudy, todaysQuestion, type StudySignInRecord } from '../api';

const { SUCCESS, FAIL } = RequestStatusView.status;
/** White texts must stay on the red ground. */
const onArc = 1.2;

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
  const [record, setRecord] = useState<StudySignInRecord>();
  const [answer, setAnswer] = useState('');
  const [status, setStatus] = useState<RequestStatus | 'init'>('init');
  const show = (found: StudySignInRecord) => {
    setRecord(found);
    setAnswer(found.answer ?? '');
  };
  const load = useCallback(async () => {
    setStatus('init');
    try {
      show(await todaysQuestion());
      setStatus(SUCCESS);
    } catch {
      setStatus(FAIL);
    }
  }, []);
  useEffect(() => void load(), [load]);

  const { question, credit, signCount, latestSignin, result } = record ?? {};
  const alreadySignin = !!record?.alreadySignin;
  const submit = async () => {
    Toast.loading(`${LNG('正在提交答卷')}...`);
    try {
      await signInForStudy(answer, question?.id ?? '');
    } catch (error) {
      Toast.fail(failureText(error));
      // The answer may have arrived all the same, or the day of its question be over.
      const isPast = (now: StudySignInRecord) => now.alreadySignin || now.question?.id !== question?.id;
      todaysQuestion().then(
        (now) => isPast(now) && show(now),
        () => {},
      );
      return;
    }
    Toast.hide();
    await load();
  };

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
          <RequestStatusView status={status} onReload={load}>
            {question ? (
              <QuestionView
                title={question.content?.title}
                type={question.qtype}
                options={question.content?.choices ?? {}}
                disabled={alreadySignin}
                selectedAnswer={answer}
                selectedAnswerIsRight={alreadySignin ? !!result : undefined}
                onSelectChanged={setAnswer}
              />
            ) : (
              <NoDataView message="今日暂无题目" />
            )}
            {!!record?.alreadySignin && <Result record={record} />}
          </RequestStatusView>
        </View>
      </ScrollView>
      <BigButton
        title={LNG(alreadySignin ? '今日已签到' : '答题签到')}
        disabled={alreadySignin || !answer || status !== SUCCESS}
        onPress={submit}
        style={styles.button}
      />
    </View>
  );
}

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
