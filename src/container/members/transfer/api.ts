import { getData, getList } from '~/core/request/getList';
import { paged, type PagedReply } from '~/core/request/paged';
import { request, segment, type RequestOptions } from '~/core/request/request';

declare module '~/core/changes' {
  interface Subjects {
    /** A member's way from one branch to another. */
    transfer: true;
  }
}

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
  memberTransferTasks?: TransferStep[];
}
export interface TransferBody {
  flowRange: string;
  remark: string;
  /** The branch's id, or the name of one elsewhere. */
  targetOrgId: string;
}

const base = '/api/member/transfer';
type Filter = { flowType: 'TRANSFER_IN' | 'TRANSFER_OUT' };

export const ownTransfers = paged<TransferApplication>(
  ({ pageNum, pageSize }) => ({ url: `${base}/myself`, query: { pageNum, pageSize } }),
  'transfer',
);
export const pendingTransfers = paged<TransferApplication>(
  ({ pageNum, pageSize }) => ({ url: base, query: { pageNum, pageSize } }),
  'transfer',
);
export const pastTransfers = paged<TransferApplication, Filter>(
  ({ pageNum, pageSize }, { flowType }) => ({ url: `${base}/history`, query: { pageNum, pageSize, flowType } }),
  'transfer',
);
export const getPendingTransfers = (query: RequestOptions['query']) =>
  getData<PagedReply<TransferApplication>>(base, query);

export const findOrganisations = (orgName: string) =>
  getList<{ id: string; orgName: string }>('/api/org/all', { orgName });
export const applyForTransfer = (body: TransferBody) =>
  request(`${base}/myself`, { method: 'POST', body, changes: 'transfer' });
/** Answers whether the decision counts. */
export const decideOnTransfer = async (taskId: string, body: { approvedContent: string; result: 'P' }) =>
  !!(await request(`${base}/${segment(taskId)}/apply`, { method: 'POST', body, changes: 'transfer' })).data;
/** Whether somebody else has decided on it meanwhile. */
export const isDecided = async (taskId: string): Promise<boolean> => {
  const waiting = await getPendingTransfers({ pageNum: 1, pageSize: 100 });
  const rows = waiting?.records ?? [];
  return rows.length >= (waiting?.total ?? 1) && !rows.some((row) => row.taskId === taskId);
};
