import { eachRow, fields, flag, number, text } from '~/core/request/fields';
import { firstRows, getList, rowsOf } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request } from '~/core/request/request';
import type { Cover } from '../centres/api';
import { getOne } from '../getOne';

declare module '~/core/changes' {
  interface Subjects {
    /** Of a venue. */
    booking: true;
  }
}

export interface OpeningTimes {
  /** Weekdays as digits, 1 for Monday. */
  openRange?: string;
  amStart?: string;
  amEnd?: string;
  pmStart?: string;
  pmEnd?: string;
}

export interface VenueRecord {
  id: string;
  name?: string;
  address?: string;
  /** How many persons it holds. */
  totalCount?: number;
  coverList?: Cover[];
  carouselList?: Cover[];
  /** How many days ahead it can be booked. */
  advanceDay?: number;
  facility?: string;
  spaceOpenDateList?: OpeningTimes[];
  advanceNotice?: string;
}

export interface VenueTimeSlot {
  group?: string | number;
  /** Times of day. */
  groupStartTime: string;
  groupEndTime: string;
  /** 0 or missing: free; 2: booked; anything else closes it, too. */
  groupFlag?: number;
}

/** What can be booked on one day. */
export interface VenueDayEntry {
  day: string | number;
  /** Whether the calendar says how the day stands. */
  dayFlag?: number | boolean;
  timeGroups?: VenueTimeSlot[];
}

export interface Period {
  startAt?: number;
  endAt?: number;
}

export interface VenueBookingRecord {
  id: string;
  spaceId: string;
  serviceSpace?: VenueRecord;
  advanceStatus?: string;
  /** The approver's. */
  opinion?: string;
  /** It may still be cancelled. */
  cancel?: boolean | number;
  /** "cancel" once it was. */
  status?: string;
  dateList?: Period[];
  way?: string;
  company?: string;
  joinCount?: number;
}

export interface VenueSignRecord {
  spaceName?: string;
  spaceId: string;
  /** "0" until the user has signed in. */
  sign?: string;
  dateList?: Period[];
  signAt?: number;
}

export interface Application {
  spaceId: string;
  advanceDateList: { startDate: number; endDate: number }[];
  advanceGroup?: string | number;
  way: string;
  company: string;
  joinCount: number;
  intro: string;
}

const toVenue = fields<VenueRecord>({
  advanceDay: number,
  spaceOpenDateList: eachRow(fields<OpeningTimes>({ openRange: text })),
});

const toBooking = fields<VenueBookingRecord>({ cancel: flag });

const base = '/api/service/space';

export const venues = paged<VenueRecord, { serviceCenterId: string; name: string }>((page, filter) => ({
  url: `${base}/list`,
  query: { ...page, ...filter },
}));
export const getVenue = async (id: string) => toVenue(await getOne<VenueRecord>('场地', `${base}/getById`, { id }));
/** Nobody can book a slot that doesn't say when it is. */
export const dayGroups = async (id: string): Promise<VenueDayEntry[]> =>
  (await getList<VenueDayEntry>(`${base}/dayGroups`, { id })).map((entry) => ({
    ...entry,
    dayFlag: flag(entry.dayFlag),
    timeGroups: rowsOf(entry.timeGroups)
      .filter(({ groupStartTime, groupEndTime }) => groupStartTime && groupEndTime)
      .map(fields<VenueTimeSlot>({ groupFlag: number })),
  }));
export const applySpace = (body: Application) =>
  request(`${base}/applySpace`, { method: 'POST', body, changes: 'booking' });

export const myBookings = paged<VenueBookingRecord, { userId: string }>(
  (page, { userId }) => ({ url: `${base}/myAdvanceList`, query: { ...page, userId } }),
  'booking',
);
/** A booking of this user that holds the slot. */
export async function findBooking(userId: string, { spaceId, advanceDateList }: Application) {
  const startAt = advanceDateList[0]?.startDate;
  return (await firstRows(myBookings({ userId }))).find(
    (booking) =>
      String(booking.spaceId) === String(spaceId) &&
      ['wait', 'pass'].includes(booking.advanceStatus ?? '') &&
      booking.status !== 'cancel' &&
      rowsOf(booking.dateList).some((period) => Number(period.startAt) === startAt),
  );
}
/** What both have a field for is the venue's, where it has a value. */
export async function getBooking(id: string): Promise<VenueBookingRecord & Partial<VenueRecord>> {
  const booking = await getOne<VenueBookingRecord>('预约', `${base}/getAdvanceById`, { id });
  return { ...toBooking(booking), ...toVenue(booking.serviceSpace ?? {}) };
}
export const cancelBooking = (id: string) =>
  request(`${base}/cancelApplySpace`, { method: 'PUT', body: { id }, changes: 'booking' });

/** The user's bookings of the venue that a code belongs to. */
export const signList = async (sn: string): Promise<VenueSignRecord[]> =>
  (await getList<VenueSignRecord>(`${base}/signList`, { sn, sign: '0' })).map(fields<VenueSignRecord>({ sign: text }));
export const signIn = (key: string, spaceId: string) =>
  request(`${base}/spaceSignIn`, { method: 'POST', body: { key, ids: [spaceId] }, changes: 'booking' });
