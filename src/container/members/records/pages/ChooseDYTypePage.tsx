import { SELECTMODE, type AccordionNode, type NodePath } from '~/component/lists/AccordionSelectList';
import { TreePicker } from '~/component/pickers/TreePicker';
import type { PageProps } from '~/navigation/navigation.types';
import { getDictionary, type DictionaryEntry } from '../api';

const toNodes = (entries: DictionaryEntry[], opened: boolean, above: NodePath = []): AccordionNode[] =>
  entries.map(({ codeId: id, codeName: name, children }, place) => {
    const index = [...above, place];
    const below = children?.length ? toNodes(children, opened, index) : undefined;
    return {
      id,
      name,
      index,
      selected: 'NOT_SELECTED',
      showChild: opened && index.join() === '0' && !!below,
      children: below,
    };
  });

/** A member's tag, or another entry of the server's dictionaries. */
export default function ChooseDYTypePage({ params }: PageProps<'ChooseDYTypePage'>) {
  const {
    type = 'tag',
    title = '党员类别',
    selectMode = SELECTMODE.MULTIPLE,
    selectedParty = [],
    selectParty,
  } = params;
  return (
    <TreePicker
      title={title}
      load={async () => toNodes(await getDictionary(type), !selectedParty.length)}
      selected={selectedParty}
      selectMode={selectMode}
      canChoose={({ children }) => !children?.length}
      onFinish={(chosen) => selectParty?.(selectMode === SELECTMODE.SINGLE ? chosen[0] : chosen)}
    />
  );
}
