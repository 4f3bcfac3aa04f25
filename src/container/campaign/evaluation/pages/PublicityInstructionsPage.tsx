/*
 * Shows the members' results of an evaluation and, where a decision is due, two buttons for it.
 * Agreeing sends APPROVED straight away. Declining opens a native prompt, whose answer comes back
 * as a host event and is sent as PRIVATE_APPROVED with the typed reason. Both ways meet in
 * `settle`, which closes the page after success.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ActionBar } from '~/component/buttons/ActionBar';
import { useSingleRun } from '~/component/buttons/useSingleRun';
import { RowList } from '~/component/lists/RowList';
import { sent } from '~/component/sent';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { jsonRecord } from '~/core/jsonRecord';
import { callOnceInInterval } from '~/core/tapGuard';
import { wait } from '~/core/wait';
import type { PageProps } from '~/navigation/navigation.types';
import { host } from '~/platform/host';
import { onHostEvent } from '~/platform/hostEvents';
import { themeText, themeVars } from '~/theme/theme';
import { decide, getApproval } from '../api';
import { GradedMember } from '../components/GradedMember';
import { ResultHead } from '../components/ThemeHead';
import { getInstructionsLocalStr, pageTypes } from '../states';

/** What a typed reason decides, by the number that its prompt was opened with. */
const decisions: Record<string, string | undefined> = { 1: 'PRIVATE_APPROVED' };

/** The results of an evaluation: for those who decide whether they become public, and then for everybody. */
export default function PublicityInstructionsPage({ navigation, params }: PageProps<'PublicityInstructionsPage'>) {
  const { detailModel: theme = { id: '' }, pageType, isBranch } = params;
  const isPublished = Number(pageType) === pageTypes.published;
  const { record, view, renew } = useRecord(() => getApproval(theme.id, isPublished), {
    shows: 'evaluation',
    renewsOnReturn: true,
  });
  // A typed reason may come while the other decision is on its way.
  const settle = useSingleRun(async (status: string, content: string) => {
    // The host listener is attached before the record has loaded, so an event can get here with
    // nothing to decide on.
    if (!record) return;
    // The pause is part of the sending, so `send` resolves only once `wait(1200)` has passed too.
    // If `decide` fails, its error skips the pause.
    const send = async () => {
      await decide(record, { content, status });
      await wait(1200);
    };
    if (await sent('提交中', send, '更新成功', { seconds: 1, onRefusal: renew })) navigation.goBack();
  });

  // Holds the handler of the latest render. The listener below is attached once and could
  // otherwise keep the first render's `settle`, from a time when `record` was undefined.
  const answer = useRef<(json?: string) => unknown>(undefined);
  // Has no dependency list on purpose: it must run after each render to keep the handler current.
  useEffect(() => {
    answer.current = (json) => {
      const { index, content } = jsonRecord(json) ?? {};
      // An index of 1 gives PRIVATE_APPROVED. With another one, such as 2, `status` is undefined
      // and the event is ignored, as it is when the reason is empty.
      const status = decisions[index];
      return status && content && settle(status, content);
    };
  });
  // What `onHostEvent` returns becomes the effect's cleanup, which React runs when the page goes.
  useEffect(() => onHostEvent('NativeEvent_ADInputAlertSure', (json) => void answer.current?.(json)), []);
  // The index sent here must be a key of `decisions`, since the reason arrives later as an event
  // and is matched by that number alone.
  const askReason = () =>
    callOnceInInterval(() =>
      host.RTModule.RNOpenADInputAlert(JSON.stringify({ index: 1, placeHolder: '请输入不公示理由' })),
    );

  if (!record || view.status !== 'success') return <RequestStatusView {...view} />;
  // The buttons need both an `approve` of 1, as a number or a text, and the `isBranch` that the
  // opening page passed along.
  return (
    <View style={styles.page}>
      <RowList
        data={record.summaryList}
        ListHeaderComponent={
          <>
            <ResultHead theme={theme} />
            {record.status === 'REJECT' && (
              <View style={styles.refusal}>
                <Text style={styles.refused}>{getInstructionsLocalStr(record.status)}</Text>
                <Text style={themeText.secondary}>{`驳回理由：${record.tasks?.[0]?.approvedContent ?? ''}`}</Text>
              </View>
            )}
          </>
        }
        renderItem={({ item }) => <GradedMember name={item.userName} result={item.result} />}
      />
      {Number(record.approve) === 1 && isBranch && (
        <ActionBar
          actions={[
            { title: '不公示', hollow: true, onPress: askReason },
            { title: '同意公示', onPress: () => settle('APPROVED', '通过') },
          ]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  refusal: {
    gap: themeVars.space_sm,
    marginBottom: themeVars.space_md,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  refused: { ...themeText.title, color: themeVars.color_brand },
});
