/*
 * Reads the address book one level at a time from a single endpoint, whose `isOrg` flag decides
 * whether the rows that come back are organisations or the members of one.
 */
import { getData, rowsOf } from '~/core/request/getList';
import type { ImUser } from '~/messaging/api';

export interface AddressOrg {
  orgId: string;
  orgName: string;
}
export interface AddressMember {
  user: ImUser;
}

const getAddressList = async <Row>(query: { isOrg: boolean; orgid?: string }): Promise<Row[]> =>
  rowsOf(await getData<Row[]>('/api/org/getAddressList', query));

/** The organisations at the top, or those below one. */
export const getAddressOrgs = (orgid?: string) =>
  getAddressList<AddressOrg>(orgid === undefined ? { isOrg: true } : { isOrg: true, orgid });

export const getAddressMembers = (orgid: string) => getAddressList<AddressMember>({ isOrg: false, orgid });
