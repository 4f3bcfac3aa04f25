/*
 * Translates between a task as the server gives it, the draft that the form edits and the body
 * that is sent back. draftOf fills a draft from a record, problemOf names the first thing that is
 * lacking, and bodyOf builds the body, which is sound only for a draft that passed problemOf.
 * Older and newer servers differ in how participants are kept, so the draft carries both forms and
 * bodyOf sends just one.
 */
import type { AttachmentFile } from '~/component/attachments/attachments';
import { rowsOf } from '~/core/request/getList';
import type { LabelRecord } from '../InnerActivity/planning/api';
import {
  noticeType,
  type TaskPerson,
  type TaskRecord,
  type TaskSaveBody,
  type TaskTemplate,
  type TaskType,
  type TaskUserSelect,
} from './api';

interface Entry {
  id: string;
  [field: string]: unknown;
}

/** What the form of a task holds. */
export interface TaskDraft {
  title: string;
  intro: string;
  taskType?: TaskType;
  taskLabels: LabelRecord[];
  endDate?: number;
  /** Below 2.0.0 persons take part, later also organisations and groups. */
  joinUser: TaskPerson[];
  /**
   * Required makes all four lists present, so they can be measured and mapped without checks.
   */
  userSelect: Required<TaskUserSelect<Entry>>;
  viewUsers: TaskPerson[];
  allowPatch: boolean;
  files: (AttachmentFile | { url: string; name?: string })[];
  template?: TaskTemplate;
  important: boolean;
}

/**
 * One object shared by the forms that start empty. Change a draft by copying it, never in place,
 * or the next new task would begin with the leftovers.
 */
export const emptyDraft: TaskDraft = {
  title: '',
  intro: '',
  taskLabels: [],
  joinUser: [],
  userSelect: { members: [], orgIds: [], groupIds: [], teamIds: [] },
  viewUsers: [],
  allowPatch: false,
  files: [],
  important: false,
};

/**
 * The record holds bare ids, so entries made from it carry nothing else: ['a', 'b'] becomes [{ id:
 * 'a' }, { id: 'b' }].
 */
const entries = (ids?: string[]): Entry[] => rowsOf(ids).map((id) => ({ id }));

/**
 * Optional parts need their id: without typeId or templateId the draft has no type or template,
 * and a label lacking id or name is dropped.
 */
export const draftOf = (task: TaskRecord): TaskDraft => ({
  title: task.name ?? '',
  intro: task.intro ?? '',
  taskType: task.typeId ? { codeId: task.typeId, codeName: task.typeName } : undefined,
  taskLabels: task.taskLabels.flatMap(({ labelId: id, labelName: name }) => (id && name ? [{ id, name }] : [])),
  endDate: task.endAt,
  joinUser: task.users,
  userSelect: {
    members: entries(task.userSelect?.members),
    orgIds: entries(task.userSelect?.orgIds),
    groupIds: entries(task.userSelect?.groupIds),
    teamIds: entries(task.userSelect?.teamIds),
  },
  viewUsers: task.viewUsers,
  allowPatch: !!task.allowPatch,
  files: task.attaList,
  template: task.templateId ? { id: task.templateId, tableName: task.tableName ?? '' } : undefined,
  important: task.important === 'important',
});

export const isNotice = (type?: TaskType) => type?.codeId === noticeType;

const idsOf = (list: { id: string }[]) => list.map(({ id }) => id);
export const selectedIds = ({ members, orgIds, groupIds, teamIds }: TaskDraft['userSelect']): TaskUserSelect => ({
  members: idsOf(members),
  orgIds: idsOf(orgIds),
  groupIds: idsOf(groupIds),
  teamIds: idsOf(teamIds),
});

/** Who takes part, by the largest unit chosen. */
export function abbreviation({ members, teamIds, groupIds, orgIds }: TaskDraft['userSelect']): string {
  // Checked from organisations down, stopping at the first filled list: 2 organisations with 5
  // persons read 2个组织等, without a word of the persons.
  if (orgIds.length) return `${orgIds.length}个组织等`;
  if (groupIds.length) return `${groupIds.length}个群组等`;
  if (teamIds.length) return `${teamIds.length}个党小组等`;
  return members.length ? `${members.length}位人员等` : '';
}

/**
 * The number includes the first viewer: three people led by 甲 read 甲等3人, a single one just 甲, and
 * an empty list gives an empty text.
 */
export const viewersText = ([first, ...others]: TaskPerson[]): string =>
  first ? `${first.userName ?? ''}${others.length ? `等${others.length + 1}人` : ''}` : '';

/** Why a task can't be sent yet. Older servers want somebody to take part. */
export function problemOf(draft: TaskDraft, parentId: string, isNew: boolean): string | undefined {
  if (!draft.title.trim()) return '标题不能为空';
  // A sub-task passes without a type, as its form has no field for one.
  if (!draft.taskType?.codeId && !parentId) return '任务类型不能为空';
  if (!draft.endDate) return '请选择截止时间';
  return isNew || draft.joinUser.length ? undefined : '请选择参与人';
}

/**
 * Call it only after problemOf found nothing, because endDate is asserted, not checked. Newer
 * servers get userSelect and labelIds, older ones users. Without a type code, typeId and typeName
 * are left out altogether instead of being sent empty.
 */
export const bodyOf = (draft: TaskDraft, parentId: string, publish: boolean, isNew: boolean): TaskSaveBody => ({
  templateId: draft.template?.id ?? null,
  allowPatch: draft.allowPatch,
  attaList: draft.files,
  draft: !publish,
  endTime: draft.endDate!,
  important: draft.important ? 'important' : 'unimportant',
  intro: draft.intro,
  name: draft.title.trim(),
  parentId,
  ...(isNew ? { userSelect: selectedIds(draft.userSelect) } : { users: idsOf(draft.joinUser) }),
  viewUsers: idsOf(draft.viewUsers),
  ...(draft.taskType?.codeId && { typeId: draft.taskType.codeId, typeName: draft.taskType.codeName }),
  ...(isNew && { labelIds: idsOf(draft.taskLabels) }),
});
