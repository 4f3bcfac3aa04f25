/*
 * Draws the fields that the forms of a meeting share and handles sending them. It keeps no values
 * of its own: they come in with `plan` and every edit goes out through `onChange`. On submitting,
 * `makeBody` turns the plan into a request body, `problemOf` checks it, and only a body without a
 * problem reaches `send`.
 */
import { useRef, type ReactNode } from 'react';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { Form, FormPart, type FormHandle } from '~/component/fields/Form';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { TimeFields } from '~/component/fields/TimeFields';
import { useFormLeaving } from '~/component/fields/useFormLeaving';
import { Toast } from '~/component/LGWidget/Toast';
import { DrawSepLine } from '~/component/rows/DrawSepLine';
import { sent } from '~/component/sent';
import type { DialBody } from '../api';
import { problemOf, type MeetingPlan } from '../plan';

interface MeetingFormProps {
  plan: MeetingPlan;
  /**
   * Gets only the fields that changed, such as `{ subject }`, so the owner has to merge them into
   * its plan and not replace it.
   */
  onChange: (changed: Partial<MeetingPlan>) => void;
  isNew?: boolean;
  makeBody: () => DialBody;
  send: (body: DialBody) => Promise<unknown>;
  /**
   * Fields of one form alone, drawn below the shared ones.
   */
  children?: ReactNode;
}

/** What both forms of a meeting ask for, and the way out: sent, or left after a question. */
export function MeetingForm({ plan, onChange, isNew = false, makeBody, send, children }: MeetingFormProps) {
  const { leave, askToLeave } = useFormLeaving();
  const form = useRef<FormHandle>(null);
  const submit = async () => {
    // Built once, so that the body that was checked is the very one that is sent.
    const body = makeBody();
    const problem = problemOf(body, isNew);
    // Either kind of problem ends the attempt before anything is sent, and `fail` goes first if
    // both are set. They differ in the message: `info` is shown with `Toast.info`.
    if (problem?.fail) return form.current?.refuse(problem.fail);
    if (problem?.info) return form.current?.refuse(problem.info, Toast.info);
    // The form is left only after a success; otherwise it stays open with what was entered.
    return (await sent('发布中...', () => send(body), '发布成功！', { isNew, seconds: 1 })) && leave(1000);
  };
  useHeaderButton('发布', submit, askToLeave);
  return (
    <Form ref={form}>
      <FormPart about="主题">
        <LabeledTextInput
          label="会议名称"
          placeholder="请输入"
          maxLength={50}
          value={plan.subject}
          onChangeText={(subject) => onChange({ subject })}
        />
      </FormPart>
      <FormPart about="开始时间">
        <TimeFields start={plan.start} end={plan.end} onChange={onChange} />
      </FormPart>
      {DrawSepLine(10)}
      <LabeledTextInput
        label="活动简介"
        placeholder="请输入"
        multiline
        maxLength={500}
        style={styles.lines}
        value={plan.brief}
        onChangeText={(brief) => onChange({ brief })}
      />
      {children}
    </Form>
  );
}

const styles = { lines: { height: 140 } } as const;
