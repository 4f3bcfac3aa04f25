/*
 * Shows one request for leave and lets the user agree or refuse while it is pending. The page
 * knows neither address: its caller passes load and decide, and may add a state beside the name or
 * rows about the activity. A decision takes a detour through ApprovePage, which collects the
 * opinion and hands it back to the callback given here, and that callback sends it.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { ActionBar } from '~/component/buttons/ActionBar';
import { Head } from '~/component/pictures/Head';
import { SectionCard } from '~/component/rows/SectionCard';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { sent } from '~/component/sent';
import { Renewed } from '~/component/status/Renewed';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageNavigation } from '~/navigation/navigation.types';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText } from '~/theme/theme';
import type { Decision, LeaveRecord } from '../api';

type Leave = Partial<LeaveRecord>;

/**
 * The load and decide functions must belong together, because decide receives the very record that
 * load brought.
 */
interface LeavePageProps {
  id: string;
  load: (id: string) => Promise<Leave>;
  decide: (leave: Leave, decision: Decision) => Promise<unknown>;
  /** At the right of the applicant's name. */
  renderState?: (leave: Leave) => ReactNode;
  /** Between the applicant and the reason. */
  renderActivity?: (leave: Leave) => ReactNode;
  /**
   * Even when set, the opinion's section appears only if the record has a non-empty result.
   */
  showsOpinion?: boolean;
}

/** Opinions travel in the address, which servers refuse when it is long. */
const longestOpinion = 500;

const Section = ({ title, text }: { title: string; text?: string }) => (
  <>
    <SectionTitle title={title} />
    <SectionCard>
      <Text style={styles.text}>{text}</Text>
    </SectionCard>
  </>
);

/** A request for leave, and the decision on it while it waits for one. */
export function LeavePage({ id, load, decide, renderState, renderActivity, showsOpinion }: LeavePageProps) {
  const navigation = usePageNavigation();
  // Until a record is there, leave is an empty object, so the fields below read as undefined and
  // the test for 'PENDING' keeps the two buttons away.
  const { record: leave = {}, view, renewal, renew } = useRecord(() => load(id), { shows: 'activity' });

  // Both buttons come through here and differ only in the decision and the wording: '驳回' sends
  // 'DISAGREE' and '通过' sends 'AGREE', each with the typed text as result.
  const askOpinion = (decision: Decision['status'], contentTitle: string, placeHolder: string) =>
    navigation.navigate('ApprovePage', {
      title: '请假审批',
      contentTitle,
      placeHolder,
      maxLength: longestOpinion,
      buttonTitle: '确定',
      // Runs while ApprovePage is on top, so the page to close is the one passed in as an
      // argument, not this component's own navigation. It closes only if sent yields a truthy
      // value; otherwise it stays open and the typed opinion is kept.
      async onPress(page: PageNavigation, result: string) {
        if (await sent('正在提交...', () => decide(leave, { status: decision, result }), '提交成功')) page.pop();
      },
    });

  return (
    <RequestStatusView {...view}>
      <ScrollView>
        <SectionCard style={styles.head}>
          <Head avatar={leave.avatar} />
          <Text style={styles.name}>{leave.userName}</Text>
          {renderState?.(leave)}
        </SectionCard>
        {renderActivity?.(leave)}
        <Section title="请假理由" text={leave.reason} />
        {showsOpinion && !!leave.result && <Section title="审批意见" text={leave.result} />}
      </ScrollView>
      <Renewed renewal={renewal} onRetry={renew}>
        {leave.status === 'PENDING' && (
          <ActionBar
            actions={[
              { title: '驳回', hollow: true, onPress: () => askOpinion('DISAGREE', '驳回理由', '请输入驳回理由') },
              { title: '通过', onPress: () => askOpinion('AGREE', '通过审批', '请输入审批意见') },
            ]}
          />
        )}
      </Renewed>
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, ...themeText.title, fontWeight: 'bold' },
  text: { ...themeText.title, lineHeight: 26 },
});
