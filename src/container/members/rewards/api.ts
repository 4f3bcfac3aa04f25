import { paged } from '~/core/request/paged';
import { request } from '~/core/request/request';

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
  const query = userId ? { userId } : { orgId };
  return (await request<RewardCountRecord>('/api/rewardPunishments/count', { method: 'GET', query })).data ?? {};
}
