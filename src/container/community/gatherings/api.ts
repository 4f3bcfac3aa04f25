import { request, type RequestOptions } from '~/core/request/request';

declare module '~/core/changes' {
  interface Subjects {
    /** Who takes part in a volunteer service, or in an activity of a service centre, and how they stand. */
    volunteer: true;
    centreActivity: true;
  }
}

/** Who takes part in a service or an activity, and who has signed in. */
export interface SignCounts {
  joinCount?: number;
  signCount?: number;
  notSignCount?: number;
}

export interface ServiceCommentRecord {
  id: string;
  userName: string;
  avatar?: string;
  createdAt: number;
  content: string;
  /** The author. */
  userid: string;
}

/** One who takes part, as the lists of both kinds carry it. */
export interface Participant {
  /** Of a volunteer service, and of an activity. */
  userid?: string;
  userId?: string;
  userName: string;
  avatar?: string;
  orgName?: string;
  /** "Y" of a service; of an activity "0" not yet, "1" signed in, "2" signed in by another. */
  sign?: string;
  /** "replace": another has signed them in. */
  signType?: string;
  signAt?: number;
  /** How they stand with the service. */
  status?: string;
}

/** What only says whether it worked; all of it travels in the query. */
export const send = (
  url: string,
  query: RequestOptions['query'],
  { method = 'POST', changes }: Pick<Partial<RequestOptions>, 'method' | 'changes'> = {},
) => request(url, { method, query, changes });
