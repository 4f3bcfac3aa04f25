import { changedElsewhere } from '~/core/changes';
import { fields, text } from '~/core/request/fields';
import { paged } from '~/core/request/paged';
import { request } from '~/core/request/request';

declare module '~/core/changes' {
  interface Subjects {
    /** What the user has taken up to study, and how far it is. */
    study: true;
  }
}

/** What a member has taken up. */
export interface StudyRecord {
  id: string;
  /** Id of the course, the e-book or the series. */
  businessId: string;
  /** "0": course, "1": e-book, "2": series of films. */
  dataSource?: string;
  title: string;
  author?: string;
  /** Server path of the cover. */
  cover?: string;
  /** Progress in percent. */
  schedule?: number;
  /** Seconds studied. */
  learningTime?: number;
  /** "1": compulsory, can't be given up. "0": can. */
  isObligatory: string;
}

/** "0": not begun, "2": under way, "1": finished. */
export type StudyState = '0' | '1' | '2';

const path = '/api/interactive/learnMystudy';

const toRecord = fields<StudyRecord>({ dataSource: text, isObligatory: text });

/** All of them in one reply. */
export const ownRecords = paged<StudyRecord>(() => ({ url: `${path}/list`, query: undefined }), 'study', toRecord);

export const recordsIn = paged<StudyRecord, { isEnd: StudyState }>(
  ({ pageNum, pageSize }, { isEnd }) => ({ url: `${path}/listForPage`, query: { isEnd, pageNum, pageSize } }),
  'study',
  toRecord,
);

/** So long the reader and the player take to report where the user stopped, once they have closed. */
export const reportTime = 300;

export const giveUp = ({ businessId, id, dataSource }: StudyRecord) =>
  request(`${path}/delete`, { method: 'DELETE', body: { businessId, id, dataSource }, changes: 'study' });

/** How far the reader or the player is in something; the server keeps it for the user's other devices. */
export interface StudyReport {
  /** The e-book; of a film the lesson or the episode. */
  businessId: string;
  /** Seconds into the film. */
  detailsSchedule: number;
  /** Seconds studied since the last report. */
  learningTime: number;
  /** Percent, as a number or as text with two decimals. */
  schedule?: number | string;
  subset: string;
  /** As in `dataSource` of the records. */
  type: string;
}

/** The reader says it last when it has closed: the page in front by then shows it too. */
export const reportStudy = (report: StudyReport) =>
  request(`${path}/update`, { method: 'POST', body: report }).finally(() => changedElsewhere('study'));
