/*
 * Serves what a member looks up while writing a post: topics whose name contains a typed text, and
 * the organisations above a given one. Both handlers only read the world's data, topics from the
 * table below and organisations from the shared people data.
 */
import type { ParentBranch, Topic } from '../../src/container/interaction/compose/api';
import type { Page } from '../core/paging';
import { page } from '../core/paging';
import { people, type Org } from '../core/people';
import type { Routes } from '../core/routes';
import { seed } from '../core/world';

const names: Record<string, string> = {
  学习: '学习心得 读书分享 青年说 原著导读 每日一学 专题党课 学思践悟 微党课 理论测试 学习打卡 书香支部',
  支部活动: '主题党日 红色足迹 重温入党誓词 政治生日 红色观影 清明祭英烈 党员亮身份 支部共建',
  志愿服务: '志愿者服务 爱心送考 社区清洁 义务植树 敬老助残 无偿献血 文明劝导 暖冬行动',
  结对帮扶: '结对帮扶 助农直播 上门走访 爱心助学 技能培训 农忙互助',
  基层风采: '身边榜样 值班日记 一线故事 岗位能手 技术攻关 安全生产 降本增效 先锋岗 师带徒 夜班的灯光 我和我的车间',
  生活随拍: '早安澄江 食堂新菜 运动会 春日随手拍 大家一起来说说这一年里最难忘的事',
};

/** What posts may be about, in the order in which a search finds them. */
export const topics = seed('topics', (): Topic[] =>
  Object.entries(names).flatMap(([categoryName, list]) => list.split(' ').map((name) => ({ name, categoryName }))),
);

/** What a member needs while writing a post. The post itself belongs to the timeline. */
export function compose({ get }: Routes): void {
  get<Page<Topic>>('/api/rsTopic/search', (call) =>
    page(
      topics(call.world).filter(({ name }) => name.includes(call.query('name'))),
      call,
    ),
  );

  get<ParentBranch[]>('/api/org/parent-branch', ({ world, query }) => {
    const { orgs } = people(world);
    // Climbs by parentId until no organisation matches, nearest parent first. For A under B under
    // C, asking with A gives B and C, not A itself; an unknown id gives an empty list.
    const above = (org?: Org): Org[] => {
      const parent = orgs.find(({ id }) => id === org?.parentId);
      return parent ? [parent, ...above(parent)] : [];
    };
    return above(orgs.find(({ id }) => id === query('orgId'))).map(({ id, orgName }) => ({ id, orgName }));
  });
}
