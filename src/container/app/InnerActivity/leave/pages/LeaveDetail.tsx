/*
 * Fills LeavePage with the amLeave pair of calls, whose decision sends fields of the loaded record
 * back, and puts a coloured tag beside the applicant's name.
 */
import { Label } from '~/component/text/Label';
import type { PageProps } from '~/navigation/navigation.types';
import { activityLeaveDetails, decideActivityLeave, type LeaveRecord } from '../api';
import { LeavePage } from '../components/LeavePage';
import { leaveStates } from '../states';

/**
 * Without a status there is no tag, which also covers the empty record before loading.
 */
const renderState = ({ status }: Partial<LeaveRecord>) => !!status && <Label state={leaveStates[status]} />;

/** A request for leave as the activity keeps it. */
export default function LeaveDetail({ params: { id } }: PageProps<'LeaveDetail'>) {
  return <LeavePage id={id} load={activityLeaveDetails} decide={decideActivityLeave} renderState={renderState} />;
}
