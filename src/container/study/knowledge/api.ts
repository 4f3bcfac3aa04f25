import { request } from '~/core/request/request';
import type { Knowledge } from './knowledgeGraph';

export const courseKnowledge = async (query: { courseId?: string }): Promise<Knowledge> =>
  (await request<Knowledge>('/api/ai/user/know', { method: 'GET', query })).data ?? {};
