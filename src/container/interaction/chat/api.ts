import { rowsOf } from '~/core/request/getList';
import { request } from '~/core/request/request';
import type { ImUser } from '~/messaging/api';

export interface AddressOrg {
  orgId: string;
  orgName: string;
}
export interface AddressMember {
  user: ImUser;
}

const getAddressList = async <Row>(query: { isOrg: boolean; orgid?: string }): Promise<Row[]> =>
  rowsOf((await request<Row[]>('/api/org/getAddressList', { method: 'GET', query })).data);

/** The organisations at the top, or those below one. */
export const getAddressOrgs = (orgid?: string) =>
  getAddressList<AddressOrg>(orgid === undefined ? { isOrg: true } : { isOrg: true, orgid });

export const getAddressMembers = (orgid: string) => getAddressList<AddressMember>({ isOrg: false, orgid });
