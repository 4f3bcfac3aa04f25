/*
 * Fetches a course's graph; a null or undefined reply becomes {}, drawn without points.
 */
import { getData } from '~/core/request/getList';
import type { Knowledge } from './knowledgeGraph';

export const courseKnowledge = async (query: { courseId?: string }): Promise<Knowledge> =>
  (await getData<Knowledge>('/api/ai/user/know', query)) ?? {};
