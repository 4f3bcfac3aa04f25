import { jsonRecord } from '~/core/jsonRecord';
import { gone } from '~/core/request/failure';
import { fields, flag, number } from '~/core/request/fields';
import { getData, getList, rowsOf } from '~/core/request/getList';
import type { Query } from '~/core/request/query';
import { request, segment } from '~/core/request/request';
import type { Episode } from '~/platform/player';
import type { Liked } from '~/service/likes';

declare module '~/core/changes' {
  interface Subjects {
    /** How many take part in a course. */
    course: true;
  }
}

/** Paths of the course service. courseId, lessonId, groupId, userId, p1 and p2 stand for what the caller puts there. */
export const courseApiPaths = {
  GET_COURSE_DETAIL: '/api/course/',
  GET_COURSE_LESSON_LIST: '/api/lesson/study/courseId/list',
  GET_COURSE_LESSON_DETAIL: '/api/lesson/lessonId/resource',
  /** Asked for with GET, whatever its name says. */
  PUT_COURSE_LESSON_END: '/api/lesson/lessonId/end',
  GET_USER_INFO: '/api/user/userId',
  GET_COURSE_EVALUATE_LIST: '/api/course/courseId/evaluate/list',
  IM_ENTER_GROUP: '/api/im/enterGroup/groupId',
  POST_LEARN_SIGNIN: '/api/main/learnSignin/get',
  GET_LEARN_SIGNIN: '/api/main/learnSignin/signin?questionId=p1&answer=p2',
  POST_EXAM_SUBMIT: '/api/lesson/exam/submit',
  POST_COURSE_SUBSCRIBE: '/api/course/courseId/subscribe',
  GET_TEACHER_INFO: '/api/teacher/userId',
} as const;

const withId = (path: string, id: string) =>
  path.replace(/(?<=\/)(course|lesson|group|user)Id(?=\/|$)/, () => segment(id));

export interface CourseRecord extends Liked {
  name: string;
  description?: string;
  /** Server path of the cover. */
  picture?: string;
  /** "ARCHIVE" and "MAKE": withdrawn. */
  status?: string;
  teacherId?: string;
  /** How many take part. */
  studyCount?: number;
  /** Whether the user has subscribed. */
  baseIsSubscribe?: boolean;
}

export interface TeacherRecord {
  name: string;
  /** Server path. */
  avatar?: string;
  description?: string;
}

export interface LessonRecord {
  id: string;
  name: string;
  /** "EXAM": a test; anything else is played. */
  type: string;
  lockFlag?: boolean;
  /** Why it is locked. */
  lockDesc?: string;
  /** Its chat group, if it has one, and the group's name. */
  chatId?: string;
  chatTitle?: string;
  /** Where the user stopped, as the player takes it. */
  detailsSchedule?: number;
}

export interface ExamQuestion {
  /** "single_choice", "multiple_choice" or "true_or_false", on some servers in capitals. */
  type: string;
  content: string;
  options?: { code: string; content: string }[];
  /** The user's answer. */
  resultAnswer?: string | string[] | boolean;
  /** Points, once it was handed in. */
  resultScore?: number;
}

export interface ExamContent {
  title?: string;
  questions: ExamQuestion[];
}

/** What a lesson consists of. */
export interface LessonResource {
  /** Server path of the film; of a test its `ExamContent` as JSON text. */
  content?: string;
  alreadyExam?: boolean;
}

export interface SeriesRecord extends Liked {
  title: string;
  children?: Episode[];
  canDiscuss?: boolean;
  viewCount?: number;
  /** The introduction. */
  shortTxt?: string;
  /** Server path. */
  coverPicture?: string;
}

async function get<T>(path: string, missing: string, timeout?: number): Promise<T> {
  const { data } = await request<T>(path, { method: 'GET', timeout });
  if (!data) throw gone(missing);
  return data;
}

export async function getCourse(id: string): Promise<CourseRecord> {
  const course = await get<CourseRecord>(courseApiPaths.GET_COURSE_DETAIL + segment(id), '课程不存在或已删除');
  return { ...course, baseIsSubscribe: flag(course.baseIsSubscribe) };
}

/** What the user studies, by how far it is; no page asks for it. */
export const ownCourses = (query?: Query) => getData<CourseRecord[]>('/api/course/user/list', query);

export const getTeacher = (id: string) => get<TeacherRecord>(withId(courseApiPaths.GET_TEACHER_INFO, id), '讲师不存在');

export const getLessons = async (courseId: string): Promise<LessonRecord[]> =>
  (await getList<LessonRecord>(withId(courseApiPaths.GET_COURSE_LESSON_LIST, courseId))).map(
    fields<LessonRecord>({ lockFlag: flag }),
  );

export const getResource = (lessonId: string, timeout?: number) =>
  get<LessonResource>(withId(courseApiPaths.GET_COURSE_LESSON_DETAIL, lessonId), '该课时暂无内容', timeout);

/** Server path of a lesson's film. Who taps a lesson waits no longer than a second for it. */
export async function getLessonFilm(lessonId: string): Promise<string> {
  const { content } = await getResource(lessonId, 1000);
  if (!content) throw gone('该课时暂无内容');
  return content;
}

export const endLesson = (lessonId: string) =>
  request(withId(courseApiPaths.PUT_COURSE_LESSON_END, lessonId), { method: 'GET', changes: 'study' });

export const enterGroup = (chatId: string) =>
  request(withId(courseApiPaths.IM_ENTER_GROUP, chatId), { method: 'POST', body: {} });

export const subscribe = (courseId: string) =>
  request(withId(courseApiPaths.POST_COURSE_SUBSCRIBE, courseId), {
    method: 'POST',
    body: {},
    changes: ['course', 'study'],
  });

export async function getExam(lessonId: string): Promise<{ exam: ExamContent; alreadyExam: boolean }> {
  const { content, alreadyExam } = await getResource(lessonId);
  const exam = jsonRecord(content) as Partial<ExamContent> | undefined;
  if (!exam) throw new Error('试题无法读取');
  return { exam: { ...exam, questions: rowsOf(exam.questions) }, alreadyExam: flag(alreadyExam) };
}

/** Answers the score. */
export async function submitExam(lessonId: string, examination: ExamContent): Promise<number> {
  const { data } = await request<number>(courseApiPaths.POST_EXAM_SUBMIT, {
    method: 'POST',
    body: { lessonId, examination },
    changes: 'study',
  });
  return number(data) ?? 0;
}

/** A series and each of its episodes lie under the same path. */
const seriesPath = (id: string) => `/api/cms/content/sp/${segment(id)}`;

export const getSeries = async (id: string): Promise<SeriesRecord> =>
  fields<SeriesRecord>({ canDiscuss: flag })(await get<SeriesRecord>(seriesPath(id), '视频不存在或已删除'));

export const getEpisode = (id: string) =>
  get<Pick<Episode, 'title' | 'lastTime'>>(seriesPath(id), '视频不存在或已删除');
