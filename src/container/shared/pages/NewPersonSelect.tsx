/*
 * Sets up `PersonSelect` with four pickers and a summary that joins the chosen names with '、'.
 */
import { PersonSelect } from '~/component/pickers/PersonSelect';
import type { PageProps } from '~/navigation/navigation.types';

/**
 * Keys are the kinds of choice, values the routes that pick them. `as const` keeps the route names
 * as literal types.
 */
const pickers = {
  party: 'NewAddParty',
  group: 'NewAddGroup',
  partyGroup: 'NewAddPartyGroup',
  users: 'NewAddPerson',
} as const;

/** Participants of an activity; its rows name them. */
export default function NewPersonSelect({ params }: PageProps<'NewPersonSelect'>) {
  return (
    <PersonSelect
      params={params}
      title="选择人员"
      pickers={pickers}
      summary={(_source, chosen) => chosen.map((one) => ('userName' in one ? one.userName : one.name)).join('、')}
    />
  );
}
