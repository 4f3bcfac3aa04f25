/*
 * Offers the buttons that the record's flags and status allow, and opens ApprovePage to have the
 * accompanying text written. The text comes back through onPress, goes to giveOpinion or conclude,
 * and the writing page closes once that has succeeded.
 */
import { ActionBar } from '~/component/buttons/ActionBar';
import { sent } from '~/component/sent';
import { usePageNavigation } from '~/navigation/PageContext';
import { conclude, giveOpinion, type IssueRecord } from '../api';

interface IssueActionsProps {
  id?: string;
  issue: IssueRecord;
}

/** What the user may do with the issue; two bars may stand under each other. */
export function IssueActions({ id, issue }: IssueActionsProps) {
  const navigation = usePageNavigation();
  // Returns the press handler and sends nothing itself: say and end fix the verdict during
  // rendering, and the text follows when ApprovePage calls onPress.
  const write = (title: string, send: (text: string) => Promise<unknown>, maxLength?: number) => () =>
    navigation.navigate('ApprovePage', {
      title,
      buttonTitle: '确定',
      placeHolder: '请输入...',
      maxLength,
      async onPress(page, text) {
        // The page closed here is ApprovePage, which passes itself in. After a refusal it stays
        // open, so the written text is not lost.
        if (await sent('正在提交...', () => send(text), '提交成功')) page.goBack();
      },
    });
  const say = (result: 'AGREE' | 'DISAGREE') => (discuss: string) => giveOpinion({ discuss, issueId: id, result });
  const end = (status: 'AGREE' | 'DISAGREE' | 'CANCEL') => (conclusion: string) => conclude({ id, conclusion, status });
  // Whoever may conclude gets no opinion bar, even with both flags set. The last bar goes by
  // status alone, so an approver sees it below his own when the status is AGREE.
  return (
    <>
      {!!issue.disLogin && !issue.approvalLogin && (
        <ActionBar
          actions={[
            { title: '不同意', hollow: true, onPress: write('不同意议题', say('DISAGREE')) },
            { title: '同意', onPress: write('同意议题', say('AGREE')) },
          ]}
        />
      )}
      {!!issue.approvalLogin && (
        <ActionBar
          actions={[
            { title: '撤销议题', hollow: true, onPress: write('撤销议题', end('DISAGREE'), 30) },
            { title: '通过议题', onPress: write('通过议题', end('AGREE')) },
          ]}
        />
      )}
      {['AGREE', 'DISAGREE'].includes(issue.status) && (
        <ActionBar actions={[{ title: '取消议题', hollow: true, onPress: write('撤销议题', end('CANCEL')) }]} />
      )}
    </>
  );
}
