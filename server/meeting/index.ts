/*
 * Serves video meetings and the people and devices that can be picked for them. The seed makes 26
 * meetings; after that a POST puts a new one in front and a PUT changes one in place. Both go
 * through filled, which turns the ids from the app into the people and devices that a record
 * shows. On the way out recordOf adds the status label, which depends on the clock and so isn't
 * stored.
 */
import type { PickedPerson } from '../../src/component/pickers/api';
import type { DialBody, DialRecord, MeetingDevice } from '../../src/container/meeting/api';
import { devices } from '../app/InnerActivity/choices';
import { page, type Page } from '../core/paging';
import { account, people } from '../core/people';
import { find, Refusal, type Call, type Routes } from '../core/routes';
import { at, hour, minute, seed, type World } from '../core/world';
import { within } from '../shared/pickers';

type Meeting = Omit<DialRecord, 'currentStatusLabel'>;

const subjects = ['年度重点工作调度会', '志愿服务方案讨论', '支部书记例会', '新党员见面交流', '季度学习安排沟通'];

const meetings = seed('meetings', (world, random): Meeting[] => {
  const { all } = people(world);
  const callers = [account(world, 'member'), account(world, 'secretary'), account(world, 'admin')];
  // These make the first five meetings differ: when the data is made, the first has been running
  // for 20 of its 60 minutes and the second begins in two hours.
  const starts = [Date.now() - 20 * minute, Date.now() + 2 * hour, at(2, '09:30'), at(-1, '15:00'), at(-6, '10:00')];
  return Array.from({ length: 26 }, (_, place) => {
    const caller = callers[place % callers.length]!;
    // From the sixth meeting on, the starts go back in steps of three: place 5 gives at(-15,
    // '14:00'), place 6 gives at(-18, '14:00').
    const startDate = starts[place] ?? at(-place * 3, '14:00');
    // The caller is put in front of these people below, so the meetings at places 4, 9, 14 and so
    // on have the caller alone.
    const taking = place % 5 === 4 ? [] : random.some(all.slice(0, 40), 6);
    return {
      id: `dial-${place + 1}`,
      subject: subjects[place % subjects.length]!,
      meetingNumber: `70${2000 + place}`,
      startDate,
      endDate: startDate + hour,
      brief: '请参会人员提前十分钟进入会议，测试好声音和画面。',
      createdBy: caller.id,
      createdName: caller.userName,
      password: `${1234 + place}`,
      controlPassword: place % 2 ? '' : `${9876 - place}`,
      status: place % 9 === 8 ? 'canceled' : 'normal',
      dialUserInfoVOS: [caller, ...taking].map(({ id, userName, orgName, avatar }) => ({
        id,
        userName,
        orgName,
        avatar,
      })),
      orgDeviceVOS: place % 3 ? [] : [{ id: 'device-1-1', name: '综合办公室1号会议终端', orgName: '综合办公室党支部' }],
    };
  });
});

/**
 * Cancelling outweighs the time. The start belongs to the meeting and the end doesn't: one from
 * 14:00 to 15:00 is running at 14:00 sharp and over at 15:00 sharp.
 */
function labelOf({ status, startDate, endDate }: Meeting): string {
  if (status !== 'normal') return '已取消';
  if (Date.now() < startDate) return '未开始';
  return Date.now() < endDate ? '进行中' : '已结束';
}
/**
 * The spread makes a new object, so the label doesn't get into the stored meeting.
 */
const recordOf = (item: Meeting): DialRecord => ({ ...item, currentStatusLabel: labelOf(item) });

function filled(world: World, { orgDeviceQOS, interactions, compereId, ...texts }: DialBody) {
  // The host takes part like the others. The ids only filter the list of people, so an id named
  // twice adds nobody twice, an unknown one is dropped, and the order is that of the people, not
  // of the request.
  const ids = [compereId, ...interactions];
  const taking = people(world).all.filter(({ id }) => ids.includes(id));
  const chosen = devices(world).filter(({ id }) => orgDeviceQOS.some((device) => device.id === id));
  return {
    ...texts,
    dialUserInfoVOS: taking.map(({ id, userName, orgName, avatar }) => ({ id, userName, orgName, avatar })),
    orgDeviceVOS: chosen.map(({ id, name }) => ({ id, name, orgName: '' })),
  };
}
/**
 * One counter for the whole process, not one for each world. It is raised before use, so the first
 * meeting is dial-new-1 with number 713001 and password 2001; seeded numbers begin with 70 and
 * don't collide.
 */
let added = 0;

/**
 * Picks the fields by name, which keeps the rest of a person, such as password and phone number,
 * out of the answers.
 */
const row = ({ id, userName, orgName, avatar }: ReturnType<typeof account>) => ({ id, userName, orgName, avatar });

function found({ world, query }: Call) {
  // undefined means no limit by organisation; an empty set would let nobody through.
  const orgs = query('orgId') ? within(world, query('orgId')) : undefined;
  // An empty text is contained in any name, so without one the search isn't narrowed.
  const text = query('userName').trim();
  return people(world)
    .all.filter((person) => person.userName.includes(text) && (!orgs || orgs.has(person.orgId)))
    .map(row);
}

/** Video meetings outside activities, and who and what can take part in them. */
function dialling({ get, post, put }: Routes): void {
  get<Page<DialRecord>>('/api/dial/page/user', (call) => {
    // What counts is being on the list of people, not having created the meeting.
    const own = meetings(call.world).filter(({ dialUserInfoVOS = [] }) =>
      dialUserInfoVOS.some(({ id }) => id === call.user.id),
    );
    return page(own.map(recordOf), call);
  });
  get<{ dialId: string }>('/api/dial/auth/normal', ({ world, query }) => {
    const item = meetings(world).find(({ meetingNumber }) => meetingNumber === query('meeting_number'));
    if (!item) throw new Refusal('会议不存在');
    if (item.password !== query('password')) throw new Refusal('会议密码错误');
    return { dialId: item.id };
  });
  // Gives the first 60 matches without paging; /api/user/search pages through the same result.
  get<PickedPerson[]>('/api/dial/user/search', (call) => found(call).slice(0, 60));
  get<DialRecord>('/api/dial/:id', ({ world, param }) => recordOf(find(meetings(world), param('id'), '会议')));
  post('/api/dial', ({ world, user, body }) => {
    meetings(world).unshift({
      id: `dial-new-${++added}`,
      meetingNumber: `71${3000 + added}`,
      createdBy: user.id,
      createdName: user.userName,
      password: `${2000 + added}`,
      controlPassword: `${7000 + added}`,
      status: 'normal',
      ...filled(world, body),
    });
  });
  put('/api/dial/:id', ({ world, user, param, body }) => {
    const item = find(meetings(world), param('id'), '会议');
    // Only the creator may change a meeting, and this is checked before anything is written.
    if (item.createdBy !== user.id) throw new Refusal('没有权限', 403, 'Forbidden');
    // Writes into the stored object, so later reads show the change. The lists of people and
    // devices are replaced as a whole, not merged.
    Object.assign(item, filled(world, body));
  });

  get<Page<PickedPerson>>('/api/user/search', (call) => page(found(call), call));
  get<Page<MeetingDevice>>('/api/device/view/list', (call) => {
    const orgs = call.query('orgId') ? within(call.world, call.query('orgId')) : undefined;
    const { orgs: all } = people(call.world);
    // Despite its name, the deviceNo parameter is matched against the device's name. Without an
    // orgId the ?? true lets the devices of all organisations through. place counts the rows after
    // the filter, so which device has its displayName left empty depends on the search.
    const rows = devices(call.world)
      .filter(
        ({ type, parentId, name }) =>
          type !== '0' && name.includes(call.query('deviceNo')) && (orgs?.has(parentId) ?? true),
      )
      .map(({ id, name, parentId }, place) => ({
        id,
        deviceNo: id,
        displayName: place % 6 === 5 ? '' : name,
        orgName: find(all, parentId).orgName,
      }));
    return page(rows, call);
  });
}

export default [dialling];
