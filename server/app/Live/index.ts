/*
 * Serves live broadcasts: a page of them, a single one, and adding a new one. The list is seeded
 * per world and kept in broadcasts, and new entries go to its front. Both reading routes pass
 * records through shown, which works out the current status from the clock without changing what
 * is stored.
 */
import type { LiveRecord } from '../../../src/container/app/Live/api';
import { page, type Page } from '../../core/paging';
import { account, people } from '../../core/people';
import { find, need, type Routes } from '../../core/routes';
import { at, hour, minute, seed } from '../../core/world';

/**
 * The order matters: starts and subjects are matched to these by position.
 */
const states = ['in_progress', 'not_started', 'finished', 'canceled', 'unknown'];
const subjects = ['基层治理经验分享', '红色故事会', '业务技能大讲堂', '岗位先锋访谈', '读书交流会'];

/** Each state with a stream from elsewhere, with the secretary's own, and with one that the video service doesn't know yet. */
const broadcasts = seed('broadcasts', (world): LiveRecord[] => {
  const secretary = account(world, 'secretary');
  const starts = [Date.now() - 15 * minute, Date.now() + hour, at(-3, '19:00'), at(-5, '15:00'), at(-8, '15:00')];
  // Five states with three sources make fifteen records. State 2 with kind 1 gives live-8, and its
  // subject ends in （2）.
  return states.flatMap((currentStatus, state) =>
    ['url', 'user', 'user without stream'].map((source, kind) => ({
      id: `live-${state * 3 + kind + 1}`,
      subject: `${subjects[state]}${kind ? `（${kind + 1}）` : ''}`,
      location: '党群服务中心演播室',
      startDate: starts[state]!,
      endDate: starts[state]! + 2 * hour,
      currentStatus,
      brief: '欢迎准时收看，直播期间可在讨论区留言。',
      createdName: secretary.userName,
      sourceType: kind ? 'user' : 'url',
      sourceContent: kind ? secretary.id : `${world.customer.path}/storage/video/live`,
      sourceContentName: kind ? secretary.userName : '',
      liveXylinkInfoVO: source === 'user' ? { flvUrl: `${world.customer.path}/storage/video/live` } : undefined,
    })),
  );
});
let added = 0;

/** One that isn't called off begins and ends by the clock. */
function shown(item: LiveRecord): LiveRecord {
  const { startDate = 0, endDate = 0, currentStatus = '' } = item;
  // Finished, cancelled and unknown ones keep their stored status whatever the time.
  if (!['not_started', 'in_progress'].includes(currentStatus)) return item;
  // Counts how many of the two times have passed, and the count picks the status. From 10:00 to
  // 12:00, it is 1 at 11:00, so in_progress. A missing time counts as 0, long past.
  const passed = [startDate, endDate].filter((time) => time <= Date.now()).length;
  return { ...item, currentStatus: ['not_started', 'in_progress', 'finished'][passed] };
}

function live({ get, post }: Routes): void {
  get<Page<LiveRecord>>('/api/live/page/user', (call) => page(broadcasts(call.world).map(shown), call));
  get<LiveRecord>('/api/live/:id', ({ world, param }) => shown(find(broadcasts(world), param('id'), '直播')));
  post('/api/live', ({ world, user, body }) => {
    need(body, 'subject', 'location', 'sourceContent', 'brief');
    // If sourceContent is a person's id, the record gets that person's name and a stream;
    // otherwise it has neither.
    const speaker = people(world).all.find(({ id }) => id === body.sourceContent);
    // The body is spread first, so that the fields after it win over anything of the same name
    // sent by the client.
    broadcasts(world).unshift({
      ...body,
      id: `live-new-${++added}`,
      createdName: user.userName,
      currentStatus: 'not_started',
      sourceContentName: speaker?.userName ?? '',
      liveXylinkInfoVO: speaker ? { flvUrl: `${world.customer.path}/storage/video/live` } : undefined,
    });
  });
}

export default [live];
