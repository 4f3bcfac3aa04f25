import type { Knowledge } from '../../src/container/study/knowledge/knowledgeGraph';
import { randomOf } from '../core/random';
import { find, type Routes } from '../core/routes';
import { courses } from './catalogue';

const terms =
  '选题 通知 签到 议程 记录 讨论 发言 提问 总结 归档 照片 台账 走访 谈心 倾听 答复 反馈 公示 表决 记名 计票 预算 分工 时限 责任 提醒 复盘 案例 制度 流程'.split(
    ' ',
  );

/** What the server's analysis finds in a course: the course itself, its lessons, and what each of them is about. */
export const knowledge = ({ get }: Routes): void =>
  get<Knowledge>('/api/ai/user/know', ({ world, query }) => {
    const { id, name, parts } = find(courses(world), query('courseId'), '课程');
    const random = randomOf(`knowledge ${id}`);
    const groups = parts.slice(0, 6).map((lesson) => ({ lesson: lesson.name, about: random.some(terms, 5) }));
    const points = [...new Set(groups.flatMap(({ about }) => about))];
    return {
      nodes: [
        { name, category: 0 },
        ...groups.map(({ lesson }) => ({ name: lesson, category: 1 })),
        ...points.map((point) => ({ name: point, category: 2 })),
      ],
      links: groups.flatMap(({ lesson, about }) => [
        { source: name, target: lesson },
        ...about.map((point) => ({ source: lesson, target: point })),
      ]),
    };
  });
