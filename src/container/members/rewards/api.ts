/*
 * Asks the server about rewards and punishments: for a paged list of records, and for one number
 * per method.
 */
import { getData } from '~/core/request/getList';
import { paged } from '~/core/request/paged';

export interface RewardRecord {
  name?: string;
  remark?: string;
  awardedBy?: string;
  createdAt?: number;
  method?: string;
}
interface Filter {
  userId?: string;
  orgId?: string;
  method: 'REWARDS' | 'PUNISH';
}

/** Of a member or of an organisation. */
export const rewardRecords = paged<RewardRecord, Filter>((page, { userId = '', orgId = '', method }) => ({
  url: '/api/rewardPunishments/detailList',
  query: { ...page, userId, orgId, method },
}));

export type RewardCountRecord = Partial<Record<'REWARDS' | 'PUNISH', number>>;
export async function countRewards({ userId, orgId }: { userId?: string; orgId?: string }): Promise<RewardCountRecord> {
  // The userId wins: when both ids are given only { userId } is sent, while rewardRecords sends
  // both.
  const query = userId ? { userId } : { orgId };
  // An answer without data becomes {}, so callers can read either count unchecked.
  return (await getData<RewardCountRecord>('/api/rewardPunishments/count', query)) ?? {};
}
