/*
 * Answers the request for a course's knowledge graph with nodes and links made up from a fixed
 * list of terms, drawn by a generator that is keyed by the course id.
 */
import type { Knowledge } from '../../src/container/study/knowledge/knowledgeGraph';
import { randomOf } from '../core/random';
import { find, type Routes } from '../core/routes';
import { courses } from './catalogue';

const terms =
  '选题 通知 签到 议程 记录 讨论 发言 提问 总结 归档 照片 台账 走访 谈心 倾听 答复 反馈 公示 表决 记名 计票 预算 分工 时限 责任 提醒 复盘 案例 制度 流程'.split(
    ' ',
  );

/** What the server's analysis finds in a course: a few main points, what belongs to each, and what ties them together. */
export const knowledge = ({ get }: Routes): void =>
  get<Knowledge>('/api/ai/user/know', ({ world, query }) => {
    const { id } = find(courses(world), query('courseId'), '课程');
    const random = randomOf(`knowledge ${id}`);
    const names = random.some(terms, 22);
    const main = names.slice(0, 4);
    // Of the 22 names the first four are main nodes, and the other 18 hang on them in turn: place
    // 5 goes to main[1], as 5 % 4 is 1. Three more links are drawn at random between the two
    // groups.
    return {
      nodes: names.map((name, place) => ({ name, category: place < main.length ? 0 : 2 })),
      links: [
        ...main.slice(1).map((target) => ({ source: main[0], target })),
        ...names.slice(main.length).map((target, place) => ({ source: main[place % main.length], target })),
        ...random.some(names.slice(main.length), 3).map((source) => ({ source, target: random.pick(main) })),
      ],
    };
  });
