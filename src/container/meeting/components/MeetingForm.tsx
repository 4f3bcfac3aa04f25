import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { TimeFields } from '~/component/fields/TimeFields';
import { DrawSepLine } from '~/component/rows/DrawSepLine';
import type { MeetingPlan } from '../plan';

interface MeetingFormProps {
  plan: MeetingPlan;
  onChange: (changed: Partial<MeetingPlan>) => void;
  children?: ReactNode;
}

/** What both forms of a meeting ask for. */
export const MeetingForm = ({ plan, onChange, children }: MeetingFormProps) => (
  <ScrollView keyboardShouldPersistTaps="handled">
    <LabeledTextInput
      label="会议名称"
      placeholder="请输入"
      maxLength={50}
      value={plan.subject}
      onChangeText={(subject) => onChange({ subject })}
    />
    <TimeFields start={plan.start} end={plan.end} onChange={onChange} />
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
  </ScrollView>
);

const styles = { lines: { height: 140 } } as const;
