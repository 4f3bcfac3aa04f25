import type { AddressMember, AddressOrg } from '../../src/container/interaction/chat/api';
import { people } from '../core/people';
import { find, need, type Routes } from '../core/routes';

export function interaction({ get }: Routes): void {
  // The address book: organisations at the top, those below one, and the people of one of these.
  get<AddressOrg[] | AddressMember[]>('/api/org/getAddressList', ({ world, query }) => {
    const { orgs, all } = people(world);
    const id = query('orgid');
    if (query('isOrg') !== 'true') {
      need({ orgid: id }, 'orgid');
      const { id: orgId } = find(orgs, id, '组织');
      const members = all.filter((person) => person.orgId === orgId);
      return members.map((person) => ({
        user: { id: person.id, userName: person.userName, avatar: person.avatar },
      }));
    }
    const below = orgs.filter((org) => (id ? org.branch && org.parentId === id : !org.branch));
    // who works for a committee itself belongs to none of its branches
    const shown = id && all.some((person) => person.orgId === id) ? [find(orgs, id, '组织'), ...below] : below;
    return shown.map(({ id: orgId, orgName }) => ({ orgId, orgName }));
  });
}
