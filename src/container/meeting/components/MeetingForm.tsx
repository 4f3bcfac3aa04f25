import type { ReactNode, Ref } from 'react';
import { Form, FormPart, type FormHandle } from '~/component/fields/Form';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { TimeFields } from '~/component/fields/TimeFields';
import { DrawSepLine } from '~/component/rows/DrawSepLine';
import type { MeetingPlan } from '../plan';

interface MeetingFormProps {
  ref: Ref<FormHandle>;
  plan: MeetingPlan;
  onChange: (changed: Partial<MeetingPlan>) => void;
  children?: ReactNode;
}

/** What both forms of a meeting ask for. */
export const MeetingForm = ({ ref, plan, onChange, children }: MeetingFormProps) => (
  <Form ref={ref}>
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

const styles = { lines: { height: 140 } } as const;
