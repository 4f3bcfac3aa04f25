import type { BranchMember } from './api';

/** A new evaluation as it is being filled in. */
export interface ThemeForm {
  name: string;
  start: Date;
  end: Date;
  templateId: string;
  templateName: string;
  org?: { id: string; orgName?: string };
  /** In the order of choosing. */
  chosen: readonly BranchMember[];
}

/** Why an evaluation can't be started as it stands; nothing when it can. */
export function problemOf({ name, start, end, templateId, org, chosen }: ThemeForm): string | undefined {
  if (name.length > 32) return '标题不能超过32个文字';
  if (!name) return '请输入民主评议标题';
  if (!templateId) return '请选择评议模板';
  if (!org) return '请选择党组织';
  if (!chosen.length) return '请选择人员';
  if (chosen.length === 1) return '至少选择两位人员';
  if (end < start) return '结束时间不能早于开始时间';
  return undefined;
}
