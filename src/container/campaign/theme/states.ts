/*
 * Turns the state keys of surveys and problems into labels, and decides whether what was typed may
 * be saved. The lookups fall back to a default for a key they don't know, so there is text to show
 * in any case. The checks return the message of the first rule that fails, or undefined when all
 * hold; both let a draft leave its long text empty and demand it only for a release.
 */
import type { State } from '~/component/status/State';
import { Label } from '~/component/text/Label';

export const summaryStatus = { draft: 'NEW', release: 'RELEASE' } as const;

export interface SurveyStage {
  key: string;
  label: string;
}
/** How far a survey is. */
export const progress: readonly SurveyStage[] = [
  { key: 'SELECT', label: '选题阶段' },
  { key: 'PLAN', label: '计划阶段' },
  { key: 'ENFORCING', label: '实施阶段' },
  { key: 'SUMMARY', label: '总结阶段' },
];
const unknown: SurveyStage = { key: '', label: '未知进度' };
export const getProgress = (key?: string): SurveyStage => progress.find((stage) => stage.key === key) ?? unknown;

/** How far a problem is. */
export const status = {
  draft: 'NEW',
  release: 'RELEASE',
  processing: 'PROCESSING',
  processed: 'PROCESSED',
  complete: 'COMPLETE',
} as const;
/**
 * PROCESSED and COMPLETE share one text, so compare the states themselves where the two must be
 * told apart.
 */
const texts: Record<string, string | undefined> = {
  NEW: '草稿',
  RELEASE: '已发布',
  PROCESSING: '整改中',
  PROCESSED: '已整改',
  COMPLETE: '已整改',
};
export const troubleState = (state: string): State => ({ text: texts[state] ?? '草稿', color: Label.status.EMPTY });

interface Survey {
  title: string;
  aim: string;
  report: string;
}
/** What keeps a survey from being saved; the first reason counts. */
export function surveyProblem({ title, aim, report }: Survey, isReleased: boolean): string | undefined {
  if (!title) return '调研主题不能为空';
  if (!aim) return '调研对象不能为空';
  // `length` counts UTF-16 units: an emoji outside the basic plane takes two of the 64.
  if (title.length > 64) return '调研主题不能超过64个字符';
  if (aim.length > 64) return '调研对象不能超过64个字符';
  if (report.length > 2000) return '调查研究不能超过2000字';
  return isReleased && !report ? '调查研究不能为空' : undefined;
}
export function troubleProblem(title: string, description: string, isReleased: boolean): string | undefined {
  if (!title) return '问题标题不能为空';
  if (title.length > 64) return '问题标题不能超过64字';
  if (description.length > 500) return '调研概述不能超过500字';
  return isReleased && !description ? '调研概述不能为空' : undefined;
}
