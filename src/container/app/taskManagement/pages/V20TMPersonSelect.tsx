/*
 * Sets up the shared selection of persons for tasks: which page picks each kind, and how a row
 * sums up its choice.
 */
import { PersonSelect } from '~/component/pickers/PersonSelect';
import type { PageProps } from '~/navigation/navigation.types';

const pickers = {
  party: 'V20TMAddParty',
  group: 'V20TMAddGroup',
  partyGroup: 'V20TMAddPartyGroup',
  users: 'V20TMAddPerson',
} as const;
/**
 * Needs the keys of `pickers`, as `source` looks up here: three users read 选择了3位人员.
 */
const units = { party: '个组织', group: '个群组', partyGroup: '个党小组', users: '位人员' } as const;

/** Those who get a task; its rows count them. */
export default function V20TMPersonSelect({ params }: PageProps<'V20TMPersonSelect'>) {
  return (
    <PersonSelect
      params={params}
      title={params.title || '选择人员'}
      pickers={pickers}
      summary={(source, chosen) => `选择了${chosen.length}${units[source]}`}
    />
  );
}
