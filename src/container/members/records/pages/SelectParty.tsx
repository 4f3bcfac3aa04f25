import { SELECTMODE } from '~/component/lists/AccordionSelectList';
import { TreePicker } from '~/component/pickers/TreePicker';
import type { PageProps } from '~/navigation/navigation.types';
import { getBranchTree, type BranchNode } from '../api';

const isBranch = ({ branch }: BranchNode) => !!branch;

/** One branch; what lies above branches only leads to them. */
export default function SelectParty({ params: { selectedParty = [], onSelect } }: PageProps<'SelectParty'>) {
  return (
    <TreePicker
      title="党支部"
      load={getBranchTree}
      selected={selectedParty}
      selectMode={SELECTMODE.SINGLE}
      canChoose={isBranch}
      onFinish={([branch]) => branch && onSelect?.(branch)}
    />
  );
}
