import { useEffect } from 'react';
import { useRecord } from '~/component/status/useRecord';
import { usePageNavigation } from '~/navigation/PageContext';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import type { AppointmentRow, AttendanceDetail, ExchangeEntry } from './api';
import { closing } from './tasks';
import { partyConsultationTypes as types } from './types';

/** For a page that is opened without one. */
export const noRow = { attendanceId: '' } as AppointmentRow;

const nothing: Partial<AttendanceDetail> = {};

const ask = (attendanceId: string): Promise<Partial<AttendanceDetail> | null> =>
  store.dispatch(loadAsync(types.REQUEST_MY_APPOINTMENT_DETAIL, { attendanceId }));

/** One's own check-up. The server is asked again while it is about to move it on; one question at a time. */
export function useCheckup({ attendanceId, beginAt, endAt }: AppointmentRow, known?: Partial<AttendanceDetail>) {
  const navigation = usePageNavigation();
  const { record, view, renewal, load } = useRecord(() => ask(attendanceId), {
    shows: ['checkup', 'checkupBooking', 'checkupScore'],
    known,
  });
  const detail = record ?? nothing;
  const { status = '' } = detail;
  const due = { SUCCESS_APPOINTMENT: beginAt + 1000, INSPECTING: endAt + closing }[status];
  useEffect(() => {
    if (!due) return undefined;
    let asking = false;
    const timer = setInterval(async () => {
      if (asking || Date.now() + store.getState().timeSpace <= due || !navigation.isFocused()) return;
      asking = true;
      // Every second, so the page hears of it only once there is news.
      const now = await ask(attendanceId).catch(() => undefined);
      if (now && now.status !== status) await load(true);
      asking = false;
    }, 1000);
    return () => clearInterval(timer);
  }, [attendanceId, due, load, navigation, status]);
  return { detail, view, renewal, load };
}

/** Those whom one has to grade in a check-up, by one's own attendance. */
export const usePeers = (attendanceId: string, known?: ExchangeEntry[]) =>
  useRecord<ExchangeEntry[]>(() => store.dispatch(loadAsync(types.GET_OTHERS_LIST, attendanceId)), {
    shows: 'peerCheck',
    known,
  });
