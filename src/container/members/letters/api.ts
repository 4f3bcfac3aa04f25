/*
 * Reads, saves and passes on letters to the secretary. Lists come in pages, while a single letter
 * is fetched whole by its id. Requests that alter a letter name the subject 'letter', the same one
 * the paged list of letters is given, so keep these in step. The candidates for forwarding carry
 * no subject.
 */
import type { AttachmentFile } from '~/component/attachments/attachments';
import { gone } from '~/core/request/failure';
import { flag } from '~/core/request/fields';
import { getData, getList } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request, segment } from '~/core/request/request';

/**
 * Adds the subject to an interface declared elsewhere, which is what lets the compiler accept
 * 'letter' as a subject below.
 */
declare module '~/core/changes' {
  interface Subjects {
    /** To the secretary. */
    letter: true;
  }
}

export interface LetterType {
  id: string;
  name: string;
}
/** A file as the server keeps it with a letter. */
export type LetterAttachment = Partial<AttachmentFile> & { origin: string; thumbnail: string };

export interface LetterProcessEntry {
  sendName?: string;
  receiveName?: string;
  createdAt?: number;
  content?: string;
}

export interface SecretaryLetter {
  title?: string;
  content?: string;
  typeList?: LetterType[];
  fileList?: LetterAttachment[];
  phone?: string;
  mail?: string;
  status?: string;
  createdName?: string;
  createdAt?: number;
  /** Who handed it on to whom. */
  processList?: LetterProcessEntry[];
  /** The secretary's reply. */
  solveContent?: string;
}

/**
 * A row in the list, not a shortened SecretaryLetter: here typeList holds plain strings, there it
 * holds objects with an id and a name.
 */
export interface LetterRow {
  id: string;
  title: string;
  content?: string;
  createdName?: string;
  createdAt?: number;
  status?: string;
  typeList?: string[];
}

/**
 * Types go out as ids, though a loaded letter carries them as objects; the form converts them
 * before saving.
 */
export interface LetterBody {
  title: string;
  content: string;
  typeIds: string[];
  file: LetterAttachment[];
  phone: string;
  mail: string;
  status: 'draft' | 'release';
}

export interface ForwardCandidate {
  id?: string;
  userName?: string;
  orgName?: string;
  avatar?: string;
}

const base = '/api/smMail';

export const mayWrite = async (): Promise<boolean> => flag(await getData<boolean>(`${base}/write`));
export const letters = paged<LetterRow, { status: 1 | 2 }>(
  (page, { status }) => ({ url: `${base}/list`, query: { ...page, status } }),
  'letter',
);
export const getLetterTypes = () => getList<LetterType>('/api/smMailType/list');
export async function getLetter(id: string): Promise<SecretaryLetter> {
  const data = await getData<SecretaryLetter>(`${base}/details/${segment(id)}`);
  if (!data) throw gone('信件不存在'); // an empty form would be saved over it
  return data;
}
/** A new letter has no id; answers the one that it has then. */
export async function saveLetter(id: string, letter: LetterBody): Promise<string> {
  // An empty id spreads to nothing, so a new letter's body has no id field at all. With an id of
  // 'a1' the body starts with { id: 'a1' }.
  const body = { ...(id && { id }), ...letter };
  const { data } = await request<string>(`${base}/addOrUpdate`, { method: 'POST', body, changes: 'letter' });
  // A letter that had an id keeps it, whatever the reply holds; the reply matters for a new letter
  // alone.
  return id || (data ?? '');
}
export const dealWithLetter = (id: string, body: { content: string; forwarded: boolean; userId: string }) =>
  request(`${base}/deal/${segment(id)}`, { method: 'POST', body, changes: 'letter' });
/**
 * Names current and size one by one, where the list of letters passes the whole page object on.
 * The letter's id is optional and goes out empty when absent.
 */
export const forwardCandidates = paged<ForwardCandidate, { searchValue: string; id?: string }>(
  ({ current, size }, { searchValue, id = '' }) => ({
    url: `${base}/userList`,
    query: { current, size, searchValue, id },
  }),
);
