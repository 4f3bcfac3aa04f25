import { SELECTMODE } from '~/component/lists/AccordionSelectList';
import { TreePicker } from '~/component/pickers/TreePicker';
import type { PageProps } from '~/navigation/navigation.types';
import { getOwnTree } from '../api';

export default function ChooseCompanyPage({ params }: PageProps<'ChooseCompanyPage'>) {
  const { selectMode = SELECTMODE.MULTIPLE, selectedParty = [], selectParty } = params;
  return (
    <TreePicker
      title="选择党支部"
      load={getOwnTree}
      selected={selectedParty}
      selectMode={selectMode}
      onFinish={(chosen) => selectParty?.(selectMode === SELECTMODE.SINGLE ? chosen[0] : chosen)}
    />
  );
}
