/*
 * Runs the life of a wish from publishing through approval and claiming to the report and its
 * confirmation. The steps are kept in `wishNodes`, and `statusOf` derives the status from how many
 * there are, so handlers move a wish on by adding a node or back by cutting the list. `all` adds a
 * due approval and refreshes each status before the handlers check it. Wishes are changed in place
 * in the seeded store, and confirming one also credits whoever claimed it.
 */
import type { MicroWish, WishCounts, WishNode } from '../../src/container/community/wishes/api';
import { page, type Page } from '../core/paging';
import { account, people, type Person } from '../core/people';
import { find, need, Refusal, since, type Routes } from '../core/routes';
import { at, day, minute, seed, type World } from '../core/world';
import { earn } from '../mine/credit';
import { isApproved } from './approvals';
import { centres, followsOf } from './centres';

interface Wish extends MicroWish {
  /**
   * The position carries the meaning: 0 published, 1 approved or refused, 2 claimed, 3 confirmed.
   * A node must not be added out of turn.
   */
  wishNodes: WishNode[];
  /** When its approval was asked for. */
  askedAt: number;
  /**
   * Set along with the report; `statusOf` takes no account of it.
   */
  expireTime?: number;
}

const texts = [
  ['HELP', '独居老人想换一盏亮一点的灯', '家里客厅的灯坏了半个月，老人眼睛不好，晚上起身容易磕碰，想请人帮忙换一盏。'],
  ['GIVE', '给社区图书角添几本童话书', '孩子们放学后常来图书角写作业，希望能有一些适合低年级的新书，旧书也欢迎。'],
  ['EDU', '想学会用手机视频通话', '孩子在外地工作，老人想每周和孙女视频，希望有人耐心教几次。'],
  ['PEOPLE', '周末陪伴小组招两名志愿者', '每周六上午陪几位行动不便的老人聊天、读报，需要两位有耐心的志愿者。'],
  ['HELP', '想把旧沙发搬下楼', '住在五楼没有电梯，旧沙发一个人搬不动，请帮忙搬到楼下的回收点。'],
  ['GIVE', '需要一辆二手轮椅', '康复期间出门不便，大约要用三个月，用完可以继续传给需要的人。'],
] as const;

const node = (person: Person, creatAt: number, more: Partial<WishNode> = {}): WishNode => ({
  operator: person.id,
  operatorName: person.userName,
  operatorPic: person.avatar,
  creatAt,
  ...more,
});
const approval = (world: World, creatAt: number, operatorResult = 'Pass', operatorDes = '情况属实，同意发布。') =>
  node(account(world, 'admin'), creatAt, { operatorResult, operatorDes });

/** `wish-1` to `wish-9` stand at every step, between the accounts `member` and `secretary`; the others are open. */
const wishes = seed('wishes', (world, random): Wish[] => {
  // Within this callback `all` is the list of people and hides the function of that name further
  // down.
  const { all } = people(world);
  const member = account(world, 'member');
  const secretary = account(world, 'secretary');
  // `place` counts from 0, so place 0 is `wish-1`. Without `more` the wish has two nodes and an
  // end still to come, which makes it `Pass`; `more` is spread last and can replace any of that.
  const make = (place: number, publisher: Person, more: Partial<Wish> = {}): Wish => {
    const [type, title, description] = texts[place % texts.length]!;
    const centre = centres(world)[(place * 7) % 60]!;
    const publishedAt = at(-place - 4, '10:20');
    return {
      id: `wish-${place + 1}`,
      title,
      description,
      type,
      cover: `/storage/picture/wish-${place + 1}.jpg`,
      contentPic: Array.from({ length: 1 + (place % 3) }, (_, n) => `/storage/picture/wish-${place}-${n}.jpg`).join(
        ';',
      ),
      endAt: at(5 + place, '18:00'),
      publisher: publisher.id,
      wishBy: all[20 + place]!.userName,
      telephone: all[20 + place]!.cellphone,
      belongServerCenterId: centre.id,
      belongServerCenterName: centre.name,
      askedAt: publishedAt,
      wishNodes: [node(publisher, publishedAt), approval(world, publishedAt + day)],
      ...more,
    };
  };
  // The third node makes it `Claim`, or `toBeConfirmed` if `more` brings a `completeTime`.
  const taken = (place: number, publisher: Person, claimer: Person, more: Partial<Wish> = {}): Wish => {
    const wish = make(place, publisher, more);
    wish.wishNodes.push(node(claimer, at(-3, '09:10')));
    return wish;
  };
  const report = (expireTime: number) => ({
    completeTime: at(-1, '16:40'),
    completeDes: '周末带着工具上门，已经办好，老人很满意。',
    completePic: '/storage/picture/wish-done-1.jpg;/storage/picture/wish-done-2.jpg',
    expireTime,
  });
  const done = taken(0, secretary, member, report(at(2)));
  // A fourth node, which is what makes it `Completed`.
  done.wishNodes.push(node(secretary, at(0, '08:00')));
  const refused = make(5, member);
  refused.wishNodes = [refused.wishNodes[0]!, approval(world, at(-2), 'Refuse', '联系电话有误，请核实后重新提交。')];
  // Cutting the approval off isn't enough, as `all` could add a new one for a wish asked about
  // days ago; `Infinity` keeps it `Pending`.
  const waiting = make(6, member, { askedAt: Infinity });
  waiting.wishNodes.length = 1;
  return [
    done,
    make(1, secretary),
    taken(2, secretary, member),
    taken(3, member, secretary, report(Date.now() + 2 * minute)),
    taken(4, member, secretary, report(at(-1))),
    refused,
    waiting,
    taken(7, secretary, member, report(at(2, '18:00'))),
    make(8, member, { endAt: at(-1) }),
    ...Array.from({ length: 40 }, (_, place) => make(9 + place, random.pick(all.slice(10)))),
  ];
});

const isRefused = ({ wishNodes }: Wish) => wishNodes.length > 1 && wishNodes[1]!.operatorResult !== 'Pass';
/**
 * Counts nodes before it looks at anything else. Three nodes give `Claim`, three with a
 * `completeTime` give `toBeConfirmed`, and four give `Completed`.
 */
function statusOf(wish: Wish): string {
  const { length } = wish.wishNodes;
  if (length < 2) return 'Pending';
  if (isRefused(wish)) return 'Refuse';
  // Only an unclaimed wish can expire; once claimed, it may run past `endAt`.
  if (length === 2) return wish.endAt! < Date.now() ? 'Expired' : 'Pass';
  return length > 3 ? 'Completed' : wish.completeTime ? 'toBeConfirmed' : 'Claim';
}
/** As they stand now: what was asked for long enough ago has been approved. */
function all(world: World): Wish[] {
  // The approval has to be added before the status is worked out, or the wish would still read
  // `Pending` in this reply.
  for (const wish of wishes(world)) {
    if (wish.wishNodes.length === 1 && isApproved(world, wish.askedAt))
      wish.wishNodes.push(approval(world, Date.now()));
    wish.status = statusOf(wish);
  }
  return wishes(world);
}
/**
 * Undefined until somebody claims the wish.
 */
const claimerOf = ({ wishNodes }: Wish) => wishNodes[2]?.operator;

/** What members wish for others, and what others do about it. */
export function microWishes({ get, post, put }: Routes): void {
  const base = '/api/v2.0/minuteWish';
  get<WishCounts>(`${base}/count`, ({ world, query }) => {
    since(world, '2.0.0');
    return {
      publisher: all(world).filter(({ publisher }) => publisher === query('publisher')).length,
      claimBy: all(world).filter((wish) => claimerOf(wish) === query('claimBy')).length,
    };
  });
  get<Page<MicroWish>>(`${base}/list/app`, (call) => {
    const { world, user, query } = call;
    since(world, '2.0.0');
    const followed = followsOf(world, user.id).map(({ serviceCenterId }) => serviceCenterId);
    // Wishes not yet approved or refused stay out of this list even if their status is asked for;
    // their publisher finds them under `/my`.
    const fits = (wish: Wish) =>
      !['Pending', 'Refuse'].includes(wish.status!) &&
      (!query('type') || wish.type === query('type')) &&
      (!query('status') || wish.status === query('status')) &&
      (query('scope') !== 'Focus' || followed.includes(wish.belongServerCenterId!));
    return page(all(world).filter(fits), call);
  });
  get<Page<MicroWish>>(`${base}/my`, (call) => {
    const { world, query } = call;
    // `claimBy` takes precedence, and `publisher` counts only without it.
    const own = (wish: Wish) =>
      query('claimBy') ? claimerOf(wish) === query('claimBy') : wish.publisher === query('publisher');
    return page(all(world).filter(own), call);
  });
  get<MicroWish>(`${base}/`, ({ world, query }) => find(all(world), query('id'), '微心愿'));
  post<number | null>(
    `${base}/expireTime`,
    ({ world, query }) => find(all(world), query('id'), '微心愿').expireTime ?? null,
  );
  post(`${base}/publish`, ({ world, user, body }) => {
    const { belongServerCenterId, title, type, cover, contentPic, wishBy, endAt } = need(
      body,
      'belongServerCenterId',
      'title',
      'type',
      'cover',
      'contentPic',
      'wishBy',
      'endAt',
    );
    const now = Date.now();
    // A single node makes it `Pending` at the next read. The centre is looked up while the wish is
    // being built, so if that throws, nothing is stored. After the 49 seeded wishes the first new
    // id is `wish-50`.
    wishes(world).unshift({
      id: `wish-${wishes(world).length + 1}`,
      title,
      type,
      cover,
      contentPic,
      wishBy,
      endAt,
      description: body.description,
      telephone: body.telephone,
      publisher: user.id,
      belongServerCenterId,
      belongServerCenterName: find(centres(world), belongServerCenterId, '服务中心').name,
      askedAt: now,
      wishNodes: [node(user, now)],
    });
  });
  post(`${base}/claim`, ({ world, user, query }) => {
    const wish = find(all(world), query('id'), '微心愿');
    if (wish.publisher === user.id) throw new Refusal('不能认领自己发布的微心愿');
    // `Pass` also guarantees exactly two nodes, so the claim lands at index 2, where `claimerOf`
    // looks.
    if (wish.status !== 'Pass') throw new Refusal('该微心愿已被认领或已过期');
    wish.wishNodes.push(node(user, Date.now()));
  });
  // Shared by giving up and reporting: both need a claim by this user that has no report yet.
  const claimed = (world: World, user: Person, id: string): Wish => {
    const wish = find(all(world), id, '微心愿');
    if (wish.status !== 'Claim' || claimerOf(wish) !== user.id)
      throw new Refusal('该微心愿不是由您认领，或已提交完成情况');
    return wish;
  };
  put(`${base}/claim/cancel`, ({ world, user, query }) => {
    // Drops the claim, so the wish is open again, or `Expired` if its end has passed meanwhile. No
    // report can be left behind, since `claimed` refuses wishes that have one.
    claimed(world, user, query('id')).wishNodes.length = 2;
  });
  post(`${base}/commit`, ({ world, user, body }) => {
    const { id, completeDes } = need(body, 'id', 'completeDes');
    const now = Date.now();
    const { completePic } = body;
    // Adds no node: `completeTime` alone moves the wish to `toBeConfirmed`. The deadline is three
    // days from now.
    Object.assign(claimed(world, user, id), { completeDes, completePic, completeTime: now, expireTime: now + 3 * day });
  });
  put(`${base}/complete`, ({ world, user, query }) => {
    const wish = find(all(world), query('id'), '微心愿');
    if (wish.publisher !== user.id || wish.status !== 'toBeConfirmed') throw new Refusal('该微心愿还不能确认完结');
    wish.wishNodes.push(node(user, Date.now()));
    // Goes to the claimer, not to the caller. The node just added ends `toBeConfirmed`, so a
    // repeated call is refused above and can't credit twice.
    earn(world, find(people(world).all, claimerOf(wish)), 'wish');
  });
}
