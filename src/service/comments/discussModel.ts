import { flag } from '~/core/request/fields';
import { getTime } from '~/core/timeUtils';
import type { DiscussRecord } from './api';

/** A comment as its row shows it. */
export interface DiscussModel {
  name: string;
  avatar?: string;
  message: string;
  /** "回复" and the author who is answered; empty for a comment of its own. */
  toUserName: string;
  id: string;
  contentId: string;
  time: string;
  /** Replies under a floor. */
  discussCount?: number;
  /** Whether the user may withdraw it. */
  deleted?: boolean;
  type: string;
}

export const discussDataToMadel = (record: DiscussRecord, type: string): DiscussModel => ({
  name: record.userName,
  avatar: record.userAvatar,
  message: record.content,
  toUserName: record.prevUserName ? `回复${record.prevUserName}` : '',
  id: record.id,
  contentId: record.contentId,
  time: getTime(record.discussedAt),
  discussCount: record.floorDiscussCount,
  deleted: flag(record.shield),
  type,
});
