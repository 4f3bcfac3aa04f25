/*
 * Seeds the chats of a world, four groups and one conversation between two persons, and keeps all
 * their messages in a single list. Filler messages come first, then the written talks of
 * yesterday, and a final sort puts everything in order of time. Messages sent later are appended
 * by addMessage, which leaves the order to its caller.
 */
import { account, people, type Person } from '../core/people';
import { at, minute, seed, type World } from '../core/world';

export interface ChatGroup {
  /**
   * Group messages carry this id both as chat and as to.
   */
  id: string;
  name: string;
  avatar: string;
  members: string[];
}

/** A message as the history and the frames carry it. */
export interface ChatMessage {
  msgId: string;
  /** The group's id, or the two persons'. */
  chat: string;
  from: string;
  /**
   * The id of the group or, in a personal chat, of the person who receives it.
   */
  to: string;
  content: string;
  time: number;
  /**
   * Name and picture are noted at the time of sending, so a later change to the person leaves old
   * messages as they were.
   */
  fromUserName: string;
  fromAvatar: string;
}

/** The chat between two persons, whoever asks. */
export const personalChat = (one: string, other: string): string => [one, other].sort().join(' ');

const branchTalk: [string, string][] = [
  ['secretary', '各位同志，本周五下午的主题党日定在园区东门集合，请大家穿便于活动的衣服。'],
  ['member', '收到。手套和垃圾袋需要自己准备吗？'],
  ['secretary', '物资由综合办公室统一准备，大家带好水杯就行。'],
  ['activist', '我可以提前半小时去帮忙搬物资。'],
  ['member', '我也一起。'],
  ['secretary', '好，那就两点钟在仓库门口见。活动结束后请晓雨整理一下照片。'],
  ['member', '没问题，晚上发到群里。'],
  ['activist', '这次的学习心得什么时候交？'],
  ['secretary', '下周三之前，在“学习总结”里提交就可以。'],
  ['member', '好的，谢谢书记。'],
];
const officeTalk: [string, string][] = [
  ['admin', '年度组织生活会的方案已经发到“发文管理”，请各支部书记查收。'],
  ['secretary', '收到，支部今天就安排会前谈心谈话。'],
  ['admin', '有困难及时沟通，材料模板在附件里。'],
];
const personalTalk: [string, string][] = [
  ['secretary', '晓雨，上次会议的记录整理好了吗？'],
  ['member', '整理好了，我今天下午上传。'],
  ['secretary', '辛苦了，记得附上签到表。'],
  ['member', '好的，签到表已经扫描了。'],
];

const older = [
  '收到。',
  '好的，马上办。',
  '辛苦大家了。',
  '会议室已经预约好了。',
  '学习资料放在共享文件夹里了。',
  '今天的学习很有收获。',
  '请大家按时完成本周的课程。',
  '我这边没有问题。',
  '照片拍得很好！',
  '下午的培训改到三楼。',
];

/** Groups, and every message in the order in which it was sent. */
export const chats = seed('chats', (world, random) => {
  const { all } = people(world);
  // Finds the speaker for a role named in the talks; the cast lets them use plain strings.
  const as = (role: string): Person => account(world, role as Person['role']);
  const branch = all.filter((person) => person.orgId === as('member').orgId);
  const groups: ChatGroup[] = [
    {
      id: 'chat-1',
      name: '软件研发党支部',
      avatar: '/storage/picture/chat-1.jpg',
      members: branch.map(({ id }) => id),
    },
    {
      id: 'chat-2',
      name: '党务工作交流群',
      avatar: '/storage/picture/chat-2.jpg',
      members: ['secretary', 'admin'].map((role) => as(role).id).concat(all.slice(10, 22).map(({ id }) => id)),
    },
    {
      id: 'chat-3',
      name: '青年理论学习小组',
      avatar: '/storage/picture/chat-3.jpg',
      members: ['member', 'activist'].map((role) => as(role).id).concat(all.slice(30, 38).map(({ id }) => id)),
    },
    // Entered from the lessons of a course.
    { id: 'chat-4', name: '微课学习交流群', avatar: '', members: all.slice(60, 74).map(({ id }) => id) },
  ];
  const messages: ChatMessage[] = [];
  // Numbers messages as they are made, before the sort, so msgId is unique among the seeded ones
  // but says nothing about their order in time.
  const say = (person: Person, to: string, chat: string, content: string, time: number) => {
    const { id: from, userName: fromUserName, avatar: fromAvatar } = person;
    messages.push({ msgId: `msg-${messages.length + 1}`, chat, from, to, content, time, fromUserName, fromAvatar });
  };

  for (const group of groups) {
    const members = all.filter(({ id }) => group.members.includes(id));
    // Starts anew for each group. At most 120 steps of 50 minutes make 100 hours, so the filler
    // ends by 13:00 two days ago, ahead of the talks of yesterday.
    let time = at(-6, '09:00');
    for (let count = 0; count < 120; count++) {
      time += random.int(1, 50) * minute;
      say(random.pick(members), group.id, group.id, random.pick(older), time);
    }
  }
  // Sets the lines two minutes apart: the ten lines of branchTalk run from 16:20 to 16:38.
  const talk = (lines: [string, string][], chat: string, to: (role: string) => string, start: number) =>
    lines.forEach(([role, content], place) => say(as(role), to(role), chat, content, start + place * 2 * minute));
  talk(branchTalk, 'chat-1', () => 'chat-1', at(-1, '16:20'));
  talk(officeTalk, 'chat-2', () => 'chat-2', at(-1, '10:10'));
  const two = personalChat(as('member').id, as('secretary').id);
  // Each line goes to the other of the two, while the chat's id is the same in both directions.
  talk(personalTalk, two, (role) => as(role === 'member' ? 'secretary' : 'member').id, at(-1, '18:02'));
  // The groups were filled one after another, so their times overlap until this sort.
  messages.sort((one, other) => one.time - other.time);
  return { groups, messages };
});

/**
 * Appends without sorting, so the message must not be older than the last one in the list.
 */
export function addMessage(world: World, message: ChatMessage): void {
  chats(world).messages.push(message);
}
