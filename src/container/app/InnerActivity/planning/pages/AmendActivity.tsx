/*
 * Loads one activity, fills a form from it once, and sends the whole activity back with the edits
 * laid over it. AmendActivity waits for the record and only then mounts AmendForm, whose state
 * starts from that record. Saving checks the times, fetches the participant ids and posts; after
 * that it writes the same edits into the local activity, starts a refresh and leaves.
 */
import { useRef, useState } from 'react';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { Form, FormPart, type FormHandle } from '~/component/fields/Form';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { TimeFields } from '~/component/fields/TimeFields';
import { useFormLeaving } from '~/component/fields/useFormLeaving';
import { sent } from '~/component/sent';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { activityDetail, type ActivityRecord } from '~/container/app/InnerActivity/api';
import { noteActivity, refreshActivity, useActivity } from '~/container/app/InnerActivity/useActivity';
import type { PageProps } from '~/navigation/navigation.types';
import { addActivity, participantIds, type IssueRecord } from '../api';
import { IssueCell } from '../components/IssueCell';

/**
 * The dates are Date objects here, but milliseconds both in the record and in the request, so they
 * are converted on the way in and out.
 */
interface Changes {
  subject: string;
  address: string;
  start: Date;
  end: Date;
  desc: string;
}

/** The issue that the activity has, as far as the server names it. */
function heldIssue({ issueList }: Partial<ActivityRecord>): IssueRecord | undefined {
  // Only the first entry counts. An absent or empty list, or a first entry without an id, means
  // that there is no issue.
  const [first] = issueList ?? [];
  return first?.issueId ? { id: first.issueId, title: first.issueTitle } : undefined;
}

/** Changes an activity. What the form doesn't show goes back to the server as it came. */
export default function AmendActivity({ params }: PageProps<'AmendActivity'>) {
  const activity = useActivity();
  // As it was when the form was filled, whatever is loaded since. In the browser the page may be loaded by itself.
  const { record, view } = useRecord(() => activityDetail(params.id), { known: activity.id ? activity : undefined });
  return <RequestStatusView {...view}>{record && <AmendForm held={record} params={params} />}</RequestStatusView>;
}

interface AmendFormProps {
  held: Partial<ActivityRecord>;
  params: PageProps<'AmendActivity'>['params'];
}

function AmendForm({ held, params }: AmendFormProps) {
  // The initialiser runs on the first render only, so a record refreshed later can't overwrite
  // what has been typed. A missing date becomes 0, which shows as the start of 1970.
  const [form, setForm] = useState((): Changes => {
    const { subject = '', address = '', desc = '', startDate = 0, endDate = 0 } = held;
    return { subject, address, desc, start: new Date(startDate), end: new Date(endDate) };
  });
  const change = (changed: Partial<Changes>) => setForm((before) => ({ ...before, ...changed }));
  const [issue, setIssue] = useState(() => heldIssue(held));
  const { leave, askToLeave } = useFormLeaving();

  const fields = useRef<FormHandle>(null);
  const save = async () => {
    // Equal times pass; only a start later than the end is refused.
    if (form.start > form.end) return fields.current?.refuse('活动开始时间需要小于结束时间');
    const { categoryCode = [], type, amTagList = [], scope, orgDeviceVOS = [], autoRecordFlag } = held;
    // The participant ids are awaited while the body is being built, so when that lookup rejects,
    // addActivity is never called and the stored participants stay as they are.
    const send = async () =>
      addActivity({
        activityId: params.id,
        categoryCodes: categoryCode,
        amTags: amTagList.flatMap(({ tagId }) => tagId ?? []),
        members: await participantIds(params.id, scope === 'org'),
        subject: form.subject,
        desc: form.desc,
        longitude: '',
        latitude: '',
        address: form.address,
        startTime: form.start.getTime(),
        endTime: form.end.getTime(),
        participants: '',
        type,
        scope,
        orgDeviceQOS: orgDeviceVOS,
        autoRecordFlag,
        issueList: issue ? [issue.id] : [],
      });
    // Without success the local activity is left alone and the page stays open with its input.
    if (!(await sent('保存中...', send, '保存成功！', { seconds: 1 }))) return undefined;
    // The dates are split off because the record holds them under other names and as numbers;
    // subject, address and desc can be copied as they are.
    const { start, end, ...texts } = form;
    noteActivity(params.id, {
      ...texts,
      startDate: start.getTime(),
      endDate: end.getTime(),
      issueList: issue && [{ issueId: issue.id, issueTitle: issue.title }],
    });
    // Not awaited, so a slow refresh doesn't hold up leaving the page.
    void refreshActivity(params.id, true);
    return leave(1000);
  };
  useHeaderButton('保存', save, askToLeave);

  return (
    <Form ref={fields}>
      <IssueCell issue={issue} categoryCode={params.type} onChange={setIssue} />
      <LabeledTextInput
        label="活动名称"
        placeholder="请输入"
        maxLength={50}
        value={form.subject}
        onChangeText={(subject) => change({ subject })}
      />
      <LabeledTextInput
        label="活动地点"
        placeholder="请输入"
        maxLength={50}
        value={form.address}
        onChangeText={(address) => change({ address })}
      />
      <FormPart about="开始时间">
        <TimeFields start={form.start} end={form.end} startLocked={params.disabled} onChange={change} />
      </FormPart>
      <LabeledTextInput
        label="活动简介"
        placeholder="请输入"
        multiline
        maxLength={500}
        style={styles.lines}
        value={form.desc}
        onChangeText={(desc) => change({ desc })}
      />
    </Form>
  );
}

const styles = { lines: { height: 140 } } as const;
