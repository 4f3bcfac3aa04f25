import { SELECTMODE } from '~/component/lists/AccordionSelectList';
import { getOrganisations } from '~/component/pickers/api';
import { toNodes } from '~/component/pickers/organisationNodes';
import { TreePicker } from '~/component/pickers/TreePicker';
import type { PageProps } from '~/navigation/navigation.types';

const load = async () => toNodes(await getOrganisations());

/** Organisations: several, or one. */
export default function AddParty({ params }: PageProps<'AddParty'>) {
  const { selectMode = SELECTMODE.MULTIPLE, selectParty } = params;
  const selected = Array.isArray(params.selectedParty) ? params.selectedParty : [];
  return (
    <TreePicker
      title="选择组织"
      leftTitle=""
      load={load}
      selected={selected}
      selectMode={selectMode}
      onFinish={(chosen) => {
        const [one] = chosen;
        const isNew = one && one.id !== selected[0]?.id;
        // who asks for one gets a new choice as a record, and what was chosen before as the list that it was
        selectParty?.(selectMode === SELECTMODE.SINGLE && isNew ? one : chosen);
      }}
    />
  );
}
