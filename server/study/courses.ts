import type {
  CourseRecord,
  ExamContent,
  LessonRecord,
  LessonResource,
  SeriesRecord,
  TeacherRecord,
} from '../../src/container/study/courses/api';
import type { Episode } from '../../src/platform/host.types';
import type { Person } from '../core/people';
import { find, need, Refusal, type Routes } from '../core/routes';
import { seed, type World } from '../core/world';
import { likeKey, likes } from '../information/likes';
import { courses, series, type Course } from './catalogue';
import type { Lesson } from './lessons';
import { positionOf, recordOf, report, takeUp } from './records';

const teachers: TeacherRecord[] = [
  ['丁维安', '党务工作二十年，带过三个先进支部'],
  ['林秋雁', '区政务服务中心窗口负责人'],
  ['孟庆和', '集团办公室文字主笔'],
  ['秦大川', '注册安全工程师，负责集团安全培训'],
  ['郭长林', '维修车间老师傅，带出徒弟三十多人'],
  ['沈知言', '集团法务'],
  ['吴小曼', ''],
  ['何静宜', '社区医院康复科主治医师，每周二在职工之家坐诊，擅长颈肩腰腿痛的日常预防'],
  ['白立新', '环保志愿者'],
  ['唐叙', '市档案馆研究员'],
  ['乔安', '基层宣讲员'],
  ['许暖', '青年志愿者协会'],
].map(([name, description], place) => ({
  name: name!,
  description,
  avatar: place === 6 ? '' : `/storage/avatar/${place % 2 ? 'woman' : 'man'}-${place + 40}.jpg`,
}));

/** Tests that were handed in: "user lesson". */
const handedIn = seed('lesson exams', () => new Map<string, ExamContent>());

function lessonOf(world: World, id: string): { lesson: Lesson; course: Course } {
  for (const course of courses(world)) {
    const lesson = course.parts.find((part) => part.id === id);
    if (lesson) return { lesson, course };
  }
  throw new Refusal('课时不存在或已删除');
}

const isDone = (world: World, user: Person, { id }: Lesson) => positionOf(world, user, id).percent === 100;

function isLocked(world: World, user: Person, { parts }: Course, lesson: Lesson): boolean {
  if (lesson.lock !== 'after') return lesson.lock !== undefined;
  const before = parts[parts.indexOf(lesson) - 1];
  return !!before && !isDone(world, user, before);
}

/** The test as the user gets it: without the right answers, and with the own ones once it was handed in. */
function examOf(world: World, user: Person, lesson: Lesson): LessonResource {
  const { id, name, questions = [] } = lesson;
  const own = handedIn(world).get(`${user.id} ${id}`);
  const alreadyExam = !!own || isDone(world, user, lesson);
  const asked = questions.map(({ right, points, ...question }) =>
    alreadyExam ? { ...question, resultAnswer: right, resultScore: points } : question,
  );
  return { content: JSON.stringify(own ?? { title: name, questions: asked }), alreadyExam };
}

export function courseArea({ get, post }: Routes): void {
  get<CourseRecord>('/api/course/:id', ({ world, user, param }) => {
    const { parts: _parts, withdrawn, ...course } = find(courses(world), param('id'), '课程');
    return {
      ...course,
      status: withdrawn ? 'ARCHIVE' : 'RELEASE',
      baseIsSubscribe: !!recordOf(world, user, course.id),
      alreadyLike: likes(world).has(likeKey(user, course.id)),
    };
  });
  post('/api/course/:id/subscribe', ({ world, user, param }) => {
    const course = find(courses(world), param('id'), '课程');
    if (recordOf(world, user, course.id)) throw new Refusal('您已订阅该课程');
    takeUp(world, user, course.id, false);
    course.studyCount = (course.studyCount ?? 0) + 1;
  });
  get<TeacherRecord>('/api/teacher/:id', ({ param }) => {
    const teacher = teachers[Number(param('id').replace('teacher-', '')) - 1];
    if (!teacher) throw new Refusal('讲师不存在');
    return teacher;
  });

  get<LessonRecord[]>('/api/lesson/study/:courseId/list', ({ world, user, param }) => {
    const course = find(courses(world), param('courseId'), '课程');
    return course.parts.map((lesson) => {
      const lockFlag = isLocked(world, user, course, lesson);
      return {
        id: lesson.id,
        name: lesson.name,
        type: lesson.questions ? 'EXAM' : 'VIDEO',
        lockFlag,
        lockDesc: lockFlag ? (lesson.lock === 'after' ? '完成上一课后解锁' : lesson.lock) : '',
        ...(lesson.chat && { chatId: 'chat-4', chatTitle: '微课学习交流群' }),
        detailsSchedule: positionOf(world, user, lesson.id).seconds,
      };
    });
  });
  get<LessonResource>('/api/lesson/:id/resource', ({ world, user, param }) => {
    const { lesson, course } = lessonOf(world, param('id'));
    if (isLocked(world, user, course, lesson)) throw new Refusal('该课时尚未解锁');
    if (lesson.questions) return examOf(world, user, lesson);
    takeUp(world, user, course.id);
    return { content: `/storage/video/${lesson.id}.webm` };
  });
  const done = (world: World, user: Person, { id: businessId }: Lesson) =>
    report(world, user, { businessId, schedule: 100, detailsSchedule: 0, learningTime: 0, subset: '1', type: '0' });
  get('/api/lesson/:id/end', ({ world, user, param }) => done(world, user, lessonOf(world, param('id')).lesson));

  post<number>('/api/lesson/exam/submit', ({ world, user, body }) => {
    const { lessonId, examination } = need(body, 'lessonId', 'examination') as {
      lessonId: string;
      examination: ExamContent;
    };
    const { lesson } = lessonOf(world, lessonId);
    if (!lesson.questions) throw new Refusal('该课时没有测验');
    if (examOf(world, user, lesson).alreadyExam) throw new Refusal('您已完成该测验');
    const questions = lesson.questions.map(({ right, points, ...question }, place) => {
      const resultAnswer = examination.questions[place]?.resultAnswer;
      return { ...question, resultAnswer, resultScore: String(resultAnswer) === String(right) ? points : 0 };
    });
    handedIn(world).set(`${user.id} ${lessonId}`, { title: lesson.name, questions });
    done(world, user, lesson);
    return questions.reduce((sum, { resultScore }) => sum + resultScore, 0);
  });

  get<SeriesRecord | Pick<Episode, 'title' | 'lastTime'>>('/api/cms/content/sp/:id', ({ world, user, param }) => {
    const episode = series(world)
      .flatMap(({ parts }) => parts)
      .find(({ id }) => id === param('id'));
    if (episode) return { ...episode, lastTime: positionOf(world, user, episode.id).seconds };
    const item = find(series(world), param('id'), '视频');
    item.viewCount = (item.viewCount ?? 0) + 1;
    const { parts: children, ...whole } = item;
    return { ...whole, children, alreadyLike: likes(world).has(likeKey(user, item.id)) };
  });
}
