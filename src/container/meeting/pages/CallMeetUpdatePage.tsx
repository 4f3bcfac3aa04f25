/*
 * Fills the form from the record in the params and sends the change under that record's id. People
 * and devices are taken from the record again each time a body is made.
 */
import { useState } from 'react';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { changeMeeting } from '../api';
import { MeetingForm } from '../components/MeetingForm';
import { meetingBody, type MeetingPlan } from '../plan';

/**
 * Cuts the milliseconds off: 12 345 becomes 12 000. A missing time counts as 0.
 */
const wholeSecond = (time = 0) => new Date(Math.floor(time / 1000) * 1000);

/** Changes a video meeting; who and what takes part in it stays as it is. */
export default function CallMeetUpdatePage({ params }: PageProps<'CallMeetUpdatePage'>) {
  const { detailData: held } = params;
  const ownId = useStoreState(({ myMes }) => myMes.id ?? '');
  // Read once; later edits live in this state and the record stays untouched.
  const [plan, setPlan] = useState((): MeetingPlan => ({
    subject: held?.subject ?? '',
    start: wholeSecond(held?.startDate),
    end: wholeSecond(held?.endDate),
    brief: held?.brief ?? '',
  }));
  return (
    <MeetingForm
      plan={plan}
      onChange={(changed) => setPlan((before) => ({ ...before, ...changed }))}
      makeBody={() =>
        meetingBody(plan, {
          ownId,
          people: held?.dialUserInfoVOS ?? [],
          devices: (held?.orgDeviceVOS ?? []).map(({ id }) => id),
        })
      }
      send={(body) => changeMeeting(held?.id ?? '', body)}
    />
  );
}
