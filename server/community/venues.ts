/*
 * Serves the booking of rooms: it lists venues, works out which slots of the next fourteen days
 * are free, takes and cancels bookings, and signs people in on the day. Venues and bookings are
 * seeded for a world, and the handlers change the stored bookings in place. Code that judges a
 * booking's state reads it through `all`, which first brings the approval and the `cancel` flag up
 * to date; reading `bookings` directly may show an old state. A new booking starts as `wait`, may
 * turn to `pass`, and holds its time in both; cancelling frees it.
 */
import type {
  Period,
  VenueBookingRecord,
  VenueDayEntry,
  VenueRecord,
  VenueSignRecord,
  VenueTimeSlot,
} from '../../src/container/community/venues/api';
import { page, type Page } from '../core/paging';
import { account } from '../core/people';
import { find, need, Refusal, since, type Routes } from '../core/routes';
import { at, day, hour, seed, type World } from '../core/world';
import { isApproved } from './approvals';
import { centres } from './centres';

interface Venue extends VenueRecord {
  /**
   * Lets the list be narrowed to one service centre.
   */
  centreId: string;
  /** Evenings end after midnight. */
  isLate: boolean;
}
interface Booking extends VenueBookingRecord {
  userId: string;
  dateList: Required<Period>[];
  /**
   * In milliseconds; `all` hands it to `isApproved` for as long as the booking waits.
   */
  askedAt: number;
  /**
   * Unset until the first sign-in; a later one overwrites it.
   */
  signAt?: number;
}

const kinds = ['多功能会议室', '党员活动室', '小剧场', '书画室', '羽毛球场', '培训教室'];
const openings = [
  [{ openRange: '1-5', amStart: '08:00', amEnd: '12:00', pmStart: '14:00', pmEnd: '18:00' }],
  [{ openRange: '1,3,5', amStart: '08:30', amEnd: '11:30', pmStart: '13:30', pmEnd: '17:00' }],
  [
    { openRange: '1-5', amStart: '08:00', amEnd: '12:00', pmStart: '14:00', pmEnd: '21:00' },
    { openRange: '6-7', amStart: '09:00', amEnd: '12:00', pmStart: '13:00', pmEnd: '17:00' },
  ],
];

const venues = seed('venues', (world): Venue[] =>
  Array.from({ length: 26 }, (_, place) => {
    // 13 shares no factor with 60, so the 26 venues get 26 different indexes: place 5 gives 65 %
    // 60 = 5.
    const centre = centres(world)[(place * 13) % 60]!;
    const picture = (more: string) => ({ id: more, coverUrl: `/storage/picture/venue-${place}${more}.jpg` });
    // Places 7, 15 and 23 lack the optional details. Without a `totalCount`, `applySpace` sets no
    // limit on how many may join.
    const isBare = place % 8 === 7;
    return {
      id: `venue-${place + 1}`,
      name: `${kinds[place % kinds.length]!}${Math.floor(place / kinds.length) + 1}`,
      centreId: centre.id,
      isLate: place === 2,
      address: `${centre.name}${(place % 3) + 1}楼`,
      totalCount: isBare ? undefined : 20 + (place % 5) * 15,
      coverList: isBare ? [] : [picture('')],
      carouselList: isBare ? undefined : [picture(''), picture('-2'), picture('-3')],
      advanceDay: 14,
      facility: isBare ? undefined : '投影仪、音响、白板、无线网络',
      spaceOpenDateList: openings[place % 3]!,
      advanceNotice: isBare ? '' : '请提前十分钟到场，使用后关闭电源并带走垃圾。如需取消，请至少提前一小时。',
    };
  }),
);

/**
 * The same seven states for both accounts. They book the same venues on the same days, but from
 * 09:00 and from 14:00 for two hours, so the two sets never overlap.
 */
const bookings = seed('venue bookings', (world): Booking[] => {
  const states = ['pass', 'wait', 'pass', 'reject', 'past', 'cancel', 'pass'];
  const reasons: Record<string, string> = {
    pass: '同意使用，请爱护设施。',
    reject: '该时段已安排集中培训，请改约其他时间。',
  };
  return (['member', 'secretary'] as const).flatMap((role) =>
    states.map((advanceStatus, place): Booking => {
      // Place 0 is today, which gives sign-in something to find. `past` lies six days back, and
      // the others `place + 2` days ahead: place 1 is in three days.
      const days = place ? (advanceStatus === 'past' ? -6 : place + 2) : 0;
      const start = at(days, role === 'member' ? '09:00' : '14:00');
      const way = place % 3 === 2 ? '个人' : '单位';
      return {
        id: `booking-${role}-${place + 1}`,
        userId: account(world, role).id,
        spaceId: place ? `venue-${place * 3}` : 'venue-1',
        advanceStatus,
        opinion: place === 2 ? '' : reasons[advanceStatus],
        status: advanceStatus === 'cancel' ? 'cancel' : 'normal',
        dateList: [{ startAt: start, endAt: start + 2 * hour }],
        way,
        company: way === '单位' ? '软件研发党支部' : '',
        joinCount: 12 + place,
        // the one that waits goes on waiting
        askedAt: advanceStatus === 'wait' ? Infinity : 0,
      };
    }),
  );
});

/** As they stand now. */
function all(world: World): Booking[] {
  // Works on the stored objects and returns the stored array, so a change to a booking found
  // through here lasts.
  for (const booking of bookings(world)) {
    if (booking.advanceStatus === 'wait' && isApproved(world, booking.askedAt)) {
      Object.assign(booking, { advanceStatus: 'pass', opinion: '同意使用，请爱护设施。' });
    }
    const isOpen = ['wait', 'pass'].includes(booking.advanceStatus!);
    // Worked out anew on each read, since it runs out with time: the earliest period must start
    // more than an hour from now. One at 14:00 can be cancelled until just before 13:00.
    booking.cancel = isOpen && Math.min(...booking.dateList.map(({ startAt }) => startAt!)) - hour > Date.now();
  }
  return bookings(world);
}
/**
 * A copy, so the venue goes into the reply and not into the stored booking.
 */
const withVenue = (world: World, booking: Booking): Booking => ({
  ...booking,
  serviceSpace: find(venues(world), booking.spaceId, '场地'),
});

/**
 * Each hour is the end of the slot before it and the start of the next, so 18:00 only ends one.
 */
const hours = ['08:00', '09:00', '10:00', '11:00', '14:00', '15:00', '16:00', '17:00', '18:00'];
/** By somebody, or by the time that has passed. */
const isTaken = (world: World, spaceId: string, from: number, to: number) =>
  from < Date.now() ||
  all(world).some(
    (booking) =>
      booking.spaceId === spaceId &&
      ['wait', 'pass'].includes(booking.advanceStatus!) &&
      booking.dateList.some(({ startAt, endAt }) => startAt! < to && endAt! > from),
  );

/** Fourteen days: each fifth is full, the sixth has no entry, the seventh no slots. */
function daysOf(world: World, { id, isLate }: Venue): VenueDayEntry[] {
  // Missing days are left as undefined and filtered out at the end, so `ahead` remains the true
  // distance from today.
  return Array.from({ length: 14 }, (_, ahead): VenueDayEntry | undefined => {
    if (ahead % 7 === 5) return undefined;
    // Leaving out 11:00 to 14:00 after numbering leaves a gap: the groups are 1 to 3 and 5 to 8,
    // and the late slot takes 9.
    const slots = hours.slice(0, -1).flatMap((start, place): VenueTimeSlot[] => {
      const end = hours[place + 1]!;
      if (start === '11:00') return [];
      // 2 wins over 1, which marks the 10:00 slot on odd days. Periods that only touch don't
      // clash: a booking from 09:00 to 11:00 takes the slots at 09:00 and 10:00 but not the one at
      // 08:00.
      const groupFlag =
        ahead % 5 === 4 || isTaken(world, id, at(ahead, start), at(ahead, end)) ? 2 : place === 2 && ahead % 2 ? 1 : 0;
      return [{ group: place + 1, groupStartTime: start, groupEndTime: end, groupFlag }];
    });
    if (isLate) {
      // 00:30 belongs to the next day, hence `ahead + 1`; on the same day the end would come
      // before the start.
      const groupFlag = isTaken(world, id, at(ahead, '22:00'), at(ahead + 1, '00:30')) ? 2 : 0;
      slots.push({ group: 9, groupStartTime: '22:00', groupEndTime: '00:30', groupFlag });
    }
    const date = new Date(at(ahead));
    const parts = [date.getFullYear(), date.getMonth() + 1, date.getDate()];
    return {
      day: parts.map((part) => String(part).padStart(2, '0')).join('-'),
      dayFlag: 1,
      timeGroups: ahead % 7 === 6 ? [] : slots,
    };
  }).filter((entry) => !!entry);
}

/** What a venue's code says; see the page of codes. */
const doorCode = '582913';

/** Rooms of the service centres, who has them when, and who has come. */
export function venueBooking({ get, post, put }: Routes): void {
  const base = '/api/service/space';
  get<Page<VenueRecord>>(`${base}/list`, (call) => {
    const { world, query } = call;
    since(world, '2.0.0');
    const centre = query('serviceCenterId');
    return page(
      venues(world).filter(({ name, centreId }) => name!.includes(query('name')) && (!centre || centre === centreId)),
      call,
    );
  });
  get<VenueRecord>(`${base}/getById`, ({ world, query }) => find(venues(world), query('id'), '场地'));
  get<VenueDayEntry[]>(`${base}/dayGroups`, ({ world, query }) =>
    daysOf(world, find(venues(world), query('id'), '场地')),
  );
  post(`${base}/applySpace`, ({ world, user, body }) => {
    const { spaceId, advanceDateList, way, joinCount } = need(
      body,
      'spaceId',
      'advanceDateList',
      'way',
      'joinCount',
      'intro',
    );
    const { totalCount } = find(venues(world), spaceId, '场地');
    const wanted: { startDate: number; endDate: number }[] = advanceDateList;
    // Put as a negation so that a missing or non-numeric time, for which the comparisons are
    // false, is refused too. 22:00 to 00:30 passes; a full 24 hours doesn't.
    if (wanted.some(({ startDate, endDate }) => !(startDate < endDate && endDate - startDate < day)))
      throw new Refusal('预约时间不正确');
    // Has to come before `isTaken`, which also counts a past start as taken and would blame
    // somebody else's booking.
    if (wanted.some(({ startDate }) => startDate < Date.now())) throw new Refusal('该时间段已开始，请选择其他时间');
    if (totalCount && joinCount > totalCount) throw new Refusal(`该场地最多容纳${totalCount}人`);
    if (wanted.some(({ startDate, endDate }) => isTaken(world, spaceId, startDate, endDate)))
      throw new Refusal('该时间段刚刚被他人预约，请选择其他时间');
    // Put in front, so newer bookings come first. The length is read before the insertion: after
    // the 14 seeded ones the first new id is `booking-15`.
    bookings(world).unshift({
      id: `booking-${bookings(world).length + 1}`,
      userId: user.id,
      spaceId,
      advanceStatus: 'wait',
      status: 'normal',
      dateList: wanted.map(({ startDate: startAt, endDate: endAt }) => ({ startAt, endAt })),
      way,
      company: body.company,
      joinCount,
      askedAt: Date.now(),
    });
  });
  get<Page<VenueBookingRecord>>(`${base}/myAdvanceList`, (call) => {
    const { world, user } = call;
    const own = all(world).filter(({ userId }) => userId === user.id);
    return page(
      own.map((booking) => withVenue(world, booking)),
      call,
    );
  });
  // Filters by owner before looking up the id, so another person's booking is treated like an id
  // that doesn't exist.
  const ownBooking = (world: World, userId: string, id: string): Booking =>
    find(
      all(world).filter((booking) => booking.userId === userId),
      id,
      '预约',
    );
  get<VenueBookingRecord>(`${base}/getAdvanceById`, ({ world, user, query }) =>
    withVenue(world, ownBooking(world, user.id, query('id'))),
  );
  put(`${base}/cancelApplySpace`, ({ world, user, body }) => {
    const booking = ownBooking(world, user.id, need(body, 'id').id);
    // The flag is fresh, because `ownBooking` goes through `all`.
    if (!booking.cancel) throw new Refusal('该预约已不能取消');
    Object.assign(booking, { advanceStatus: 'cancel', status: 'cancel' });
  });

  // Passed bookings that overlap today at any point, so one from 22:00 to 00:30 counts on both
  // days.
  const today = (world: World, userId: string, spaceId: string) =>
    all(world).filter(
      (booking) =>
        booking.userId === userId &&
        booking.spaceId === spaceId &&
        booking.advanceStatus === 'pass' &&
        booking.dateList.some(({ startAt, endAt }) => startAt! < at(1, '00:00') && endAt! > at(0, '00:00')),
    );
  get<VenueSignRecord[]>(`${base}/signList`, ({ world, user, query }) =>
    today(world, user.id, query('sn')).map(({ spaceId, dateList, signAt }) => ({
      spaceName: find(venues(world), spaceId).name,
      spaceId,
      sign: signAt ? '1' : '0',
      dateList,
      signAt,
    })),
  );
  post(`${base}/spaceSignIn`, ({ world, user, body }) => {
    const { key, ids } = need(body, 'key', 'ids');
    if (String(key) !== doorCode) throw new Refusal('签到码无效，请重新扫码');
    // `ids` are venue ids, not booking ids. Those without a booking today are passed over as long
    // as another one has some.
    const booked = (ids as string[]).flatMap((id) => today(world, user.id, id));
    if (!booked.length) throw new Refusal('您今天没有预约该场地');
    for (const booking of booked) booking.signAt = Date.now();
  });
}
