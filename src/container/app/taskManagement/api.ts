import type { AttachmentFile } from '~/component/attachments/attachments';
import { gone } from '~/core/request/failure';
import { fields, flag } from '~/core/request/fields';
import { getData, getList, rowsOf } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request, segment } from '~/core/request/request';
import type { LabelRecord } from '../InnerActivity/planning/api';

declare module '~/core/changes' {
  interface Subjects {
    /** What is to be done by others, with all that they hand in for it. */
    task: true;
  }
}

export interface TaskPerson {
  id: string;
  userName?: string;
  avatar?: string;
  orgName?: string;
}
export interface TaskParticipant extends TaskPerson {
  /** "handled", "unhandled" or "rejected". */
  userStatus?: string;
  /** Why his part was rejected. */
  reason?: string;
}

/** Participants by where they come from: persons, organisations, chat groups, party groups. */
export interface TaskUserSelect<Entry = string> {
  members?: Entry[];
  orgIds?: Entry[];
  groupIds?: Entry[];
  teamIds?: Entry[];
}

/** A field of a task's form; its value travels as "key" and its place. */
export interface TaskFormField {
  name: string;
  /** "date", "number", "shortText"; any other is a long text. */
  type: string;
  key?: string;
}

export interface TaskRecord {
  name?: string;
  intro?: string;
  /** "draft", "handling", "finished", "cancel" or "recall". */
  status: string;
  /** The user's own, where he takes part. */
  userStatus?: string;
  /** Why his part was rejected. */
  reason?: string;
  createdBy?: string;
  createByName?: string;
  createdAt?: number;
  /** The person responsible. */
  userLiable?: string;
  endAt?: number;
  /** "important" or "unimportant". */
  important?: string;
  /** Participants may hand out tasks under this one. */
  allowPatch?: boolean;
  parentId?: string;
  typeId?: string;
  typeName?: string;
  taskLabels: { labelId?: string; labelName?: string }[];
  attaList: { url: string; name?: string }[];
  /** From 2.0.0 on: who was chosen, by ids. */
  userSelect?: TaskUserSelect;
  users: TaskParticipant[];
  viewUsers: TaskPerson[];
  isInvolved?: boolean;
  showInvolved?: boolean;
  involCount?: number;
  involHandled?: number;
  /** Of the form that participants fill in. */
  templateId?: string;
  tableName?: string;
  tableTemplate: TaskFormField[];
  auditCode?: string;
  auditMark?: string;
  score?: number;
  /** "reward", or points taken away. */
  scoreType?: string;
}

export interface TaskType {
  codeId?: string;
  codeName?: string;
}
/** Tasks of this type are only read and confirmed. */
export const noticeType = '1e9d82abbd5ae40a476f5ea56ddadee';

export interface SubTaskRow {
  taskId: string;
  name: string;
  auditCode?: string;
}

export interface TaskTemplate {
  id: string;
  tableName: string;
}

export interface TaskSaveBody {
  templateId: string | null;
  allowPatch: boolean;
  attaList: (AttachmentFile | { url: string; name?: string })[];
  /** false publishes. */
  draft: boolean;
  endTime: number;
  important: string;
  intro: string;
  name: string;
  parentId: string;
  /** Below 2.0.0. */
  users?: string[];
  /** From 2.0.0 on. */
  userSelect?: TaskUserSelect;
  viewUsers: string[];
  typeId?: string;
  typeName?: string;
  labelIds?: string[];
}

const base = '/api/task/v2/';

const toTask = fields<TaskRecord>({ allowPatch: flag, isInvolved: flag, showInvolved: flag });
export async function getTask(id: string): Promise<TaskRecord> {
  const data = await getData<TaskRecord>(base + segment(id));
  if (!data) throw gone('任务不存在或已删除');
  const { taskLabels, attaList, users, viewUsers, tableTemplate } = data;
  return {
    ...toTask(data),
    taskLabels: rowsOf(taskLabels),
    attaList: rowsOf(attaList),
    users: rowsOf(users),
    viewUsers: rowsOf(viewUsers),
    tableTemplate: tableTemplate ?? [], // values go by a field's place: two that are alike are two
  };
}
/** How much was handed in; nothing when that can't be had. */
export async function countSubmitted(what: 'atta' | 'tab', id: string, other: boolean): Promise<number | undefined> {
  const query = { pageSize: 1, other, edit: true };
  return (await getData<{ total?: number }>(`${base}${what}/${segment(id)}`, query))?.total;
}
export const getSubTasks = (id: string) => getList<SubTaskRow>(`${base}sub/${segment(id)}`);
export const getTaskTypes = () => getList<TaskType>(`${base}type`);

/** Answers the id of a new task. */
export async function saveTask(id: string, body: TaskSaveBody): Promise<string> {
  const { data } = await request<string>(id ? base + segment(id) : base, {
    method: id ? 'PUT' : 'POST',
    body,
    changes: 'task',
  });
  return id || (data ?? '');
}

export type TaskOperation = 'recall' | 'cancel' | 'finish' | 'submit';
export const operate = (operation: TaskOperation, id: string) =>
  request(`${base}${operation}/${segment(id)}`, { method: 'PUT', changes: 'task' });
export const changePersons = (id: string, users: string[]) =>
  request(`${base}users/${segment(id)}`, { method: 'PUT', body: users, changes: 'task' });
export const changeParticipants = (id: string, users: TaskUserSelect) =>
  request(`${base}users/new/${segment(id)}`, { method: 'PUT', body: users, changes: 'task' });

export interface TaskAuditBody {
  auditCode: string;
  auditMark: string;
  taskId?: string;
  /** From 2.0.0 on. */
  score?: number;
  scoreType?: 'reward' | 'punish';
  labelIds?: LabelRecord['id'][];
}
export const evaluate = (body: TaskAuditBody) => request(`${base}audit`, { method: 'PUT', body, changes: 'task' });

export interface TaskListRow {
  taskId: string;
  name: string;
  important?: string;
  status?: string;
  userStatus?: string;
  /** "viewer": he only got a copy. */
  userRole?: string;
  viewStatus?: string;
  typeName?: string;
  orgName?: string;
}
export const taskPage = paged<TaskListRow, { of: 'createdPage' | 'involvedPage' }>(
  ({ pageNum, pageSize }, { of }) => ({ url: base + of, query: { pageNum, pageSize } }),
  'task',
);

export const taskTemplates = paged<TaskTemplate, { name: string }>(({ pageNum, pageSize }, { name }) => ({
  url: '/api/task/taskTemplate',
  query: { pageNum, pageSize, name },
}));

/** A row of a task's form: its values under key0, key1, ...; old ones under additionalProp1, ... */
export type TaskFormRow = { id: string; selfData?: boolean; userName?: string } & Record<string, unknown>;
export const formRows = paged<TaskFormRow, { taskId?: string; seeAll?: boolean }>(
  ({ pageNum, pageSize }, { taskId = '', seeAll }) => ({
    url: `${base}tab/${segment(taskId)}`,
    query: { pageNum, pageSize, edit: true, other: seeAll },
  }),
  'task',
  fields<TaskFormRow>({ selfData: flag }),
);
/** Answers the id of a new row. */
export async function saveFormRow(
  id: string,
  body: { taskId?: string; tableResult: Record<string, unknown> },
): Promise<string> {
  const path = `${base}tab/${id && segment(id)}`;
  const { data } = await request<string>(path, { method: id ? 'PUT' : 'POST', body, changes: 'task' });
  return id || (data ?? '');
}
export const deleteFormRow = (id: string) =>
  request(`${base}tab/${segment(id)}`, { method: 'DELETE', changes: 'task' });
