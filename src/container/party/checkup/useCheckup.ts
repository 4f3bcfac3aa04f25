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

/** One's own check-up. It is read again while the server is about to move it on; one read at a time. */
export function useCheckup({ attendanceId, beginAt, endAt }: AppointmentRow, known?: Partial<AttendanceDetail>) {
  const navigation = usePageNavigation();
  const { record, view, renewal, load } = useRecord<Partial<AttendanceDetail> | null>(
    () => store.dispatch(loadAsync(types.REQUEST_MY_APPOINTMENT_DETAIL, { attendanceId })),
    { shows: ['checkup', 'checkupBooking', 'checkupScore'], known },
  );
  const detail = record ?? nothing;
  const due = { SUCCESS_APPOINTMENT: beginAt + 1000, INSPECTING: endAt + closing }[detail.status ?? ''];
  useEffect(() => {
    if (!due) return undefined;
    let reading = false;
    const timer = setInterval(async () => {
      if (reading || Date.now() + store.getState().timeSpace <= due || !navigation.isFocused()) return;
      reading = true;
      await load(true);
      reading = false;
    }, 1000);
    return () => clearInterval(timer);
  }, [due, load, navigation]);
  return { detail, view, renewal, load };
}

/** Those whom one has to grade in a check-up, by one's own attendance. */
export const usePeers = (attendanceId: string, known?: ExchangeEntry[]) =>
  useRecord<ExchangeEntry[]>(() => store.dispatch(loadAsync(types.GET_OTHERS_LIST, attendanceId)), {
    shows: 'peerCheck',
    known,
  });
