import { getList } from '~/core/request/getList';
import { paged } from '~/core/request/paged';
import { request, segment } from '~/core/request/request';

/** A step of an approval. */
export interface TransferStep {
  taskName?: string;
  /** "H" waits, "P" passed, "R" refused. */
  status?: string;
  approvedByName?: string;
  approvedAt?: number;
  approvedContent?: string;
}
/** A member's wish to belong to another branch. */
export interface TransferApplication {
  /** Under which an approval is sent. */
  taskId: string;
  /** Who applies, and when. */
  approvedName?: string;
  approvedAt?: number;
  /** "INTERNAL": the other branch is one of the same customer. */
  flowRange?: string;
  /** "TRANSFER_IN" or "TRANSFER_OUT", as the approving organisation sees it. */
  flowType?: string;
  sourceOrgName?: string;
  targetOrgName?: string;
  /** As of a step. */
  status?: string;
  remark?: string;
  memberTransferTasks?: TransferStep[] | null;
}
export interface TransferBody {
  flowRange: string;
  remark: string;
  /** The branch's id, or the name of one elsewhere. */
  targetOrgId: string;
}

const base = '/api/member/transfer';
type Filter = { flowType: 'TRANSFER_IN' | 'TRANSFER_OUT' };

export const ownTransfers = paged<TransferApplication>(({ pageNum, pageSize }) => ({
  url: `${base}/myself`,
  query: { pageNum, pageSize },
}));
export const pendingTransfers = paged<TransferApplication>(({ pageNum, pageSize }) => ({
  url: base,
  query: { pageNum, pageSize },
}));
export const pastTransfers = paged<TransferApplication, Filter>(({ pageNum, pageSize }, { flowType }) => ({
  url: `${base}/history`,
  query: { pageNum, pageSize, flowType },
}));

export const findOrganisations = (orgName: string) =>
  getList<{ id: string; orgName: string }>('/api/org/all', { orgName });
/** Answers whether the approval counts. */
export async function approveTransfer(taskId: string, approvedContent: string): Promise<boolean> {
  const body = { approvedContent, result: 'P' };
  return !!(await request(`${base}/${segment(taskId)}/apply`, { method: 'POST', body })).data;
}
