/*
 * Lets the user choose from the organisation tree and hands the chosen nodes to `selectParty`. The
 * tree is fetched and turned into nodes by `load`.
 */
import { getOrganisations } from '~/component/pickers/api';
import { toNodes } from '~/component/pickers/organisationNodes';
import { TreePicker } from '~/component/pickers/TreePicker';
import type { PageProps } from '~/navigation/navigation.types';

/**
 * Stands outside the component, so `TreePicker` gets the same function on each render.
 */
const load = async () => toNodes(await getOrganisations());

/** Organisations, from the whole tree of them. */
export default function NewAddParty({ params }: PageProps<'NewAddParty'>) {
  const { selectedParty = [], selectMode, selectParty } = params;
  return (
    <TreePicker
      title="按组织选"
      load={load}
      selected={selectedParty}
      selectMode={selectMode}
      onFinish={(chosen) => {
        selectParty?.(chosen);
      }}
    />
  );
}
