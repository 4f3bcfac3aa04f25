/*
 * Handles letters from members to the secretary: writing, listing, reading, answering and
 * forwarding. The routes share one seeded list, reached through `all(world)`, and change its
 * letters in place. Dealing with a letter either answers it or gives it a new receiver, who can
 * then answer or forward it in turn. The stored status is the same for everyone; `statusFor` turns
 * it into `pending` for the person whose turn it is, and the deal route relies on that same
 * answer.
 */
import type { ForwardCandidate, LetterRow, LetterType, SecretaryLetter } from '../../src/container/members/letters/api';
import { page, type Page } from '../core/paging';
import { account, people } from '../core/people';
import { find, need, Refusal, type Routes } from '../core/routes';
import { at, seed } from '../core/world';

interface Letter extends SecretaryLetter {
  id: string;
  title: string;
  status: string;
  typeList: LetterType[];
  userId: string;
  /** Who has to deal with it. */
  receiverId: string;
  /** Who has handed it on. */
  senderIds: string[];
}

const types: LetterType[] = ['意见建议', '思想汇报', '困难求助', '工作反映', '其他'].map((name, place) => ({
  id: `letter-type-${place + 1}`,
  name,
}));

const text =
  '书记您好！近期支部活动室晚上七点就关门，不少倒班的同志下班后没有地方学习。能否在每周二、周四延长开放两小时，由我们几位党员轮流值班？如需要，我可以先排出一份值班表。';
/**
 * Title and status of the four kinds of sample letter; the 24 samples run through them in turn,
 * six of each.
 */
const plan: [string, 'draft' | 'release' | 'answer' | 'forwarded'][] = [
  ['关于延长党员活动室开放时间的建议', 'answer'],
  ['第四季度思想汇报', 'release'],
  ['请协调解决园区班车晚点问题，并在站点增加遮雨棚和夜间照明', 'forwarded'],
  ['关于图书角的想法', 'draft'],
];

/**
 * Place 5 shows the pattern: 5 % 4 picks the second kind, and floor(5 / 4) + 1 adds （2） to its
 * title, giving `mail-6` with status `release`. A forwarded sample starts with the admin as
 * receiver, the secretary among the senders and one entry in `processList`, the same shape the
 * deal route leaves behind.
 */
const all = seed('letters', (world): Letter[] => {
  const member = account(world, 'member');
  const secretary = account(world, 'secretary');
  const admin = account(world, 'admin');
  return Array.from({ length: 24 }, (_, place) => {
    const [title, status] = plan[place % plan.length]!;
    return {
      id: `mail-${place + 1}`,
      title: title + (place < plan.length ? '' : `（${Math.floor(place / plan.length) + 1}）`),
      content: text,
      typeList: place % 3 ? [types[place % types.length]!] : [types[0]!, types[3]!],
      fileList: place % 4 ? [] : [{ origin: '/storage/document/值班表.pdf', name: '值班表.pdf', thumbnail: 'null' }],
      phone: member.cellphone,
      mail: member.email,
      status,
      createdName: member.userName,
      createdAt: at(-place * 2, '19:40'),
      userId: member.id,
      receiverId: status === 'forwarded' ? admin.id : secretary.id,
      senderIds: status === 'forwarded' ? [secretary.id] : [],
      processList:
        status === 'forwarded'
          ? [
              {
                sendName: secretary.userName,
                receiveName: admin.userName,
                createdAt: at(-place * 2 + 1, '10:30'),
                content: '涉及多个支部，请统筹协调。',
              },
            ]
          : [],
      solveContent:
        status === 'answer' ? '建议很好。下周起活动室每周二、周四开放到二十一点，值班表请报综合办公室。' : '',
    };
  });
});
/**
 * Counts over all worlds, so a new id such as `mail-new-1` is not given twice while the module is
 * loaded. The prefix keeps it apart from the seeded `mail-1`.
 */
let added = 0;

export function letterRoutes({ get, post }: Routes): void {
  /** Whoever has to deal with a letter sees it as waiting. */
  const statusFor = ({ status, receiverId }: Letter, userId: string) =>
    receiverId === userId && ['release', 'forwarded'].includes(status) ? 'pending' : status;

  // True for the present receiver and for those who handed the letter on, so a secretary who
  // forwarded a letter keeps it in the inbox. It shows there as `forwarded`, no longer as
  // `pending`.
  const passed = ({ receiverId, senderIds }: Letter, userId: string) => [receiverId, ...senderIds].includes(userId);

  get<boolean>('/api/smMail/write', ({ user }) => user.role !== 'admin');
  get<LetterType[]>('/api/smMailType/list', () => types);
  get<Page<LetterRow>>('/api/smMail/list', (call) => {
    const { id: userId } = call.user;
    // Without this value the list holds the caller's own letters, drafts included. The inbox has
    // to leave drafts out by status, because a draft already carries the secretary as
    // `receiverId`.
    const isInbox = call.query('status') === '2';
    const own = all(call.world).filter((letter) =>
      isInbox ? passed(letter, userId) && letter.status !== 'draft' : letter.userId === userId,
    );
    // Cuts a letter down to what the list shows: types become plain names, and the ids of author,
    // receiver and senders stay behind.
    const row = (letter: Letter): LetterRow => {
      const { id, title, content, createdName, createdAt, typeList } = letter;
      const status = statusFor(letter, userId);
      return { id, title, content, createdName, createdAt, status, typeList: typeList.map(({ name }) => name) };
    };
    return page(own.map(row), call);
  });
  get<SecretaryLetter>('/api/smMail/details/:id', ({ world, user, param }) => {
    const letter = find(all(world), param('id'), '信件');
    if (letter.userId !== user.id && !passed(letter, user.id)) throw new Refusal('没有权限查看该信件');
    // A copy carries the derived status. Writing `pending` into the stored letter would show it to
    // its author too.
    return { ...letter, status: statusFor(letter, user.id) };
  });
  post<string>('/api/smMail/addOrUpdate', ({ world, user, body }) => {
    const { title, content, typeIds, status, file: fileList, phone, mail } = need(body, 'title', 'content') as any;
    const known = body.id ? find(all(world), body.id, '信件') : undefined;
    // Only the author may change a letter, and only while it is a draft; after that the receiver
    // may already be working on it.
    if (known && (known.userId !== user.id || known.status !== 'draft')) throw new Refusal('信件已发送，不能修改');
    // The cast covers fields that the assignment below fills in. Both lists must exist from the
    // start, since forwarding pushes onto them.
    const letter = known ?? ({ id: `mail-new-${++added}`, processList: [], senderIds: [] } as unknown as Letter);
    // Runs for new letters and for saved drafts alike, so saving a draft again also renews
    // `createdAt`. Types without a known id drop out, and an empty phone or mail falls back to the
    // one in the user's account.
    Object.assign(letter, {
      title,
      content,
      status,
      fileList,
      typeList: types.filter(({ id }) => typeIds?.includes(id)),
      phone: phone || user.cellphone,
      mail: mail || user.email,
      userId: user.id,
      createdName: user.userName,
      createdAt: Date.now(),
      receiverId: account(world, 'secretary').id,
    });
    // New letters go to the front of the list; a known draft is already in it and was changed in
    // place.
    if (!known) all(world).unshift(letter);
    return letter.id;
  });
  post('/api/smMail/deal/:id', ({ world, user, param, body }) => {
    const { content } = need(body, 'content');
    const letter = find(all(world), param('id'), '信件');
    // One test covers two cases: the letter is already answered, or the caller is not its present
    // receiver. Somebody who has just forwarded it therefore cannot deal with it again.
    if (statusFor(letter, user.id) !== 'pending') throw new Refusal('该信件已处理');
    if (!body.forwarded) return void Object.assign(letter, { status: 'answer', solveContent: content });
    // Looked up before the letter is touched, so a lookup that throws leaves senders and history
    // as they were.
    const receiver = find(people(world).all, body.userId, '转发人员');
    letter.senderIds.push(user.id);
    letter.processList!.push({
      sendName: user.userName,
      receiveName: receiver.userName,
      createdAt: Date.now(),
      content,
    });
    // Changing `receiverId` passes the turn on. If the secretary forwards to the admin, the admin
    // now sees `pending` and the secretary `forwarded`.
    return void Object.assign(letter, { status: 'forwarded', receiverId: receiver.id });
  });
  get<Page<ForwardCandidate>>('/api/smMail/userList', (call) => {
    // The caller is left out, so nobody is offered himself as receiver. An empty search text fits
    // every name.
    const found = people(call.world).all.filter(
      ({ id, userName }) => id !== call.user.id && userName.includes(call.query('searchValue')),
    );
    return page(
      found.map(({ id, userName, orgName, avatar }) => ({ id, userName, orgName, avatar })),
      call,
    );
  });
}
