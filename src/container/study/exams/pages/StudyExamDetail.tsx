/*
 * Loads an exam's details through the store and shows its scores, times and length, with a button
 * to start it while it can be sat. The status from the navigation parameters and the server's
 * clock decide together whether that button is there. When the beginning comes while the page is
 * open, the button can appear at once and the details are loaded again. The exam page is given the
 * loaded record and a callback that takes the button away when the paper is in.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ArcHeader } from '~/component/bars/ArcHeader';
import { NavBar } from '~/component/bars/NavBar';
import { BigButton } from '~/component/buttons/BigButton';
import { ListItem } from '~/component/rows/ListItem';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { millToString2 } from '~/core/timeUtils';
import { useMoment } from '~/core/useMoment';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import type { StudyExamDetailRecord } from '../api';
import { studyExamTypes as types } from '../types';

interface FigureProps {
  label: string;
  /**
   * Zero counts as no value, just like undefined.
   */
  value?: number;
  unit: string;
  /** In place of a value that there is none of. */
  none: string;
}

/**
 * Read out as one element: a total of 100 is spoken as "考试总分 100分", while a total of 0 is shown
 * and spoken as "不记分".
 */
const Figure = ({ label, value, unit, none }: FigureProps) => (
  <View style={styles.figure} accessible accessibilityLabel={`${label} ${value ? value + unit : none}`}>
    {value ? (
      <Text style={styles.number} maxFontSizeMultiplier={1.2}>
        {value}
        <Text style={themeText.fact}>{unit}</Text>
      </Text>
    ) : (
      <Text style={styles.none}>{none}</Text>
    )}
    <Text style={themeText.fact}>{label}</Text>
  </View>
);

/**
 * The arrow appears only where there is something to open, so a row without `onPress` reads as
 * plain information.
 */
const Fact = ({ title, value, onPress }: { title: string; value: string; onPress?: () => void }) => (
  <ListItem
    title={title}
    titleStyle={themeText.body}
    rightTitle={value}
    rightTitleStyle={themeText.secondary}
    rightTitleNumberOfLines={2}
    showRightArrow={!!onPress}
    onPress={onPress}
  />
);

/** What an exam is like, and the way into it. */
export default function StudyExamDetail({ navigation, params: { fromItem = {} } }: PageProps<'StudyExamDetail'>) {
  const { examId, examName, status } = fromItem;
  const { record, view, load } = useRecord(
    async () => {
      const loaded: StudyExamDetailRecord = await store.dispatch(loadAsync(types.GET_EXAM_DETAIL, { id: examId }));
      // Only the distance between the two server times counts, which makes a wrong phone clock
      // harmless. If the exam starts at 10:00, the server says 9:58 and the phone 9:55, `beginsAt`
      // is 9:57 on the phone, two minutes from now.
      const { startedAt = 0, ts = 0 } = loaded;
      // the server's clock says how long it is until then
      return { exam: loaded, beginsAt: Date.now() + startedAt - ts };
    },
    { onFailure() {} },
  );
  // Until the details have come there is no exam, and `beginsAt` is 0.
  const { exam, beginsAt = 0 } = record ?? {};
  // Nothing sets this back, so once the moment has passed the exam counts as begun for as long as
  // the page is mounted, whatever a later load says.
  const [hasWaited, setHasWaited] = useState(false);
  useMoment(beginsAt, () => {
    setHasWaited(true); // also where the network fails just then
    void load(true);
  });
  // Read from the store and not from the loaded exam, so a name saved elsewhere under the same
  // action type shows here without a reload of the details.
  const userAnonymous = useStoreState((all) => all.userAnonymous);
  // The status in the parameters stays as it was when the page was opened. Without this flag the
  // button would still be there after the paper was handed in.
  const [isDone, setIsDone] = useState(false);
  // `void` keeps the promise from being returned, since React takes what an effect returns for its
  // cleanup function.
  useEffect(() => void store.dispatch(loadAsync(types.GET_USER_ANONYMOUS)), []);

  const isAnonymous = exam?.scope === 'ANONYMOUS';
  // the list that said "未开始" may be older than the beginning
  const isToSit = status === 'NOT_EXAM' || status === 'NOT_STARTED';
  // Before the details are there this compares 0 with 0 and gives false. At exactly the start time
  // it is false as well, and then the wait above has to open the exam.
  const hasBegun = hasWaited || (exam?.ts ?? 0) > (exam?.startedAt ?? 0);
  // An exam under way needs no look at the clock. Any other status, such as COMPLETED or MISSED,
  // never opens, however late it is.
  const isOpen = status === 'UNDER_WAY' || (isToSit && hasBegun);
  // Hands on the loaded record, because the sitting takes its paper, end and duration from it. The
  // user's anonymous name goes along only for an anonymous exam; otherwise it is empty.
  const start = () =>
    navigation.navigate('StudyExamPage', {
      fromItem: exam,
      title: examName,
      userAnonymous: isAnonymous ? userAnonymous : '',
      // Called by the sitting just before it moves on to the result, also when the server says at
      // the start that the paper is already in.
      changeDone: () => setIsDone(true),
    });

  return (
    <View style={styles.page}>
      <NavBar />
      <View style={styles.page}>
        <ArcHeader height={140} />
        <RequestStatusView {...view}>
          <ScrollView contentContainerStyle={styles.content}>
            <Text style={styles.name} numberOfLines={2} maxFontSizeMultiplier={1.2}>
              {examName}
            </Text>
            <View style={styles.figures}>
              <Figure label="考试总分" value={exam?.totalScore} unit="分" none="不记分" />
              <Figure label="及格分数" value={exam?.passScore} unit="分" none="不设置" />
              <Figure label="考试题数" value={exam?.questionCount} unit="题" none="--" />
            </View>
            <Fact title="开始时间" value={millToString2(exam?.startedAt) ?? '--'} />
            <Fact title="截止时间" value={millToString2(exam?.endAt) ?? '--'} />
            <Fact title="考试时长" value={`${exam?.duration || '--'}分钟`} />
            {isAnonymous && (
              <>
                <Fact
                  title="考试人员"
                  value={userAnonymous}
                  onPress={() => navigation.navigate('EditInformation', { title: '修改匿名', type: 'anonymous' })}
                />
                <Text style={styles.note}>本场考试类型为匿名考试</Text>
              </>
            )}
          </ScrollView>
          {!isDone && isOpen && <BigButton title="开始答题" style={styles.start} onPress={start} />}
        </RequestStatusView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingBottom: themeVars.space_xl },
  name: {
    minHeight: 40,
    marginHorizontal: themeVars.space_xl,
    marginBottom: themeVars.space_lg,
    fontSize: themeVars.font_size_nav_heading,
    fontWeight: 'bold',
    textAlign: 'center',
    color: themeVars.color_fill,
  },
  figures: {
    flexDirection: 'row',
    marginHorizontal: themeVars.space_xl,
    marginBottom: themeVars.space_xl,
    paddingVertical: themeVars.space_xl,
    borderRadius: themeVars.radius_sm,
    boxShadow: themeVars.shadow,
    backgroundColor: themeVars.color_fill,
  },
  figure: { flex: 1, alignItems: 'center', justifyContent: 'space-between', gap: themeVars.space_sm },
  number: { fontSize: themeVars.font_size_figure, fontWeight: 'bold', color: themeVars.color_text_base },
  none: { ...themeText.title, lineHeight: 30 },
  note: { ...themeText.secondary, padding: themeVars.space_xl },
  start: { paddingTop: themeVars.space_lg },
});
