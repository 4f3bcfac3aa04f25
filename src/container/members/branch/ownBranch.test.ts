/*
 * Pins down who may edit the records of a branch and which branch counts as the user's own, using
 * plain profile objects without a store.
 */
import { branchOf, isAllowEdit } from './ownBranch';

const branch = [{ id: 'b', orgName: '', branch: true }];
const group = [{ id: 'group' }];
// In the first two rows only partyBranch differs: 'b' equals orgId and passes, 'a' does not. The
// third row has no partyBranch at all and still passes, as the comparison concerns a MEMBER only.
it.each([
  [
    'a member of the branch that he looks after',
    { type: 'MEMBER', orgs: branch, roles: group, partyBranch: 'b', orgId: 'b' },
    true,
  ],
  ['a member of another branch', { type: 'MEMBER', orgs: branch, roles: group, partyBranch: 'a', orgId: 'b' }, false],
  ['somebody else with the role', { type: 'MASSES', orgs: branch, roles: group, orgId: 'b' }, true],
  ['nobody without the role', { type: 'MASSES', orgs: branch, roles: [], orgId: 'b' }, false],
  ['nobody above branches', { type: 'MASSES', orgs: [{ id: 'c', orgName: '' }], roles: group }, false],
] as const)('keeps the records of a branch: %s', (_who, profile, expected) => {
  expect(isAllowEdit(profile as never)).toBe(expected);
});

it('knows the branch that one belongs to, then the one that one looks after, or none', () => {
  expect(branchOf({ belongOrg: 'a', orgId: 'b', orgs: branch })).toBe('a');
  expect(branchOf({ orgId: 'b', orgs: branch })).toBe('b');
  expect(branchOf({ orgId: 'c', orgs: [{ id: 'c', orgName: '' }] })).toBeUndefined();
});
