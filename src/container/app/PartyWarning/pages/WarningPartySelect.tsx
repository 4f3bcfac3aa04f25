/*
 * Lets the user pick a single organisation from a tree and hands it to the callback that came with
 * the route.
 */
import { SELECTMODE } from '~/component/lists/AccordionSelectList';
import { getOrganisations } from '~/component/pickers/api';
import { toNodes } from '~/component/pickers/organisationNodes';
import { TreePicker } from '~/component/pickers/TreePicker';
import type { PageProps } from '~/navigation/navigation.types';

/**
 * Defined outside the component, so it stays the same function on every render.
 */
const load = async () => toNodes(await getOrganisations());

/** The organisation whose members are listed. */
export default function WarningPartySelect({ params }: PageProps<'WarningPartySelect'>) {
  // Finishing with nothing chosen leaves the callback uncalled.
  const { selectedParty, selectParty } = params;
  return (
    <TreePicker
      title="按组织选"
      showSelected
      load={load}
      selected={selectedParty ? [selectedParty] : []}
      selectMode={SELECTMODE.SINGLE}
      onFinish={([organisation]) => organisation && selectParty?.(organisation)}
    />
  );
}
