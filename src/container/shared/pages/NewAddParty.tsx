import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { PageProps } from '../../../navigation/navigation.types';
import { AccordionSelectList, type AccordionSelectListHandle } from '../../../component/lists/AccordionSelectList';
import { SELECTMODE, SELECTSTATUS, type AccordionNode } from '../../../component/lists/accordionTree';
import { EmptyListView } from '../../../component/status/EmptyListView';
import { RequestStatusView, type RequestStatus } from '../../../component/status/RequestStatusView';
import { getOrganisations } from '../../../component/pickers/api';
import { nodesWith, toNodes } from '../../../component/pickers/organisationNodes';
import { OrganisationRow } from '../../../component/pickers/OrganisationRow';
import { PickerPage } from '../../../component/pickers/PickerPage';

const { LOADING, SUCCESS, FAIL } = RequestStatusView.status;
const { SELECTED } = SELECTSTATUS;

/** Organisations, from the whole tree of them. */
export default function NewAddParty({ navigation, params }: PageProps<'NewAddParty'>) {
  const { selectedParty, selectParty, selectMode = SELECTMODE.MULTIPLE } = params;
  const isSingle = selectMode === SELECTMODE.SINGLE;
  const list = useRef<AccordionSelectListHandle>(null);
  const [status, setStatus] = useState<RequestStatus>(LOADING);
  const [tree, setTree] = useState<AccordionNode[]>([]);
  const tapped = useRef(false);

  const load = useCallback(async () => {
    setStatus(LOADING);
    try {
      setTree(toNodes(await getOrganisations()));
      setStatus(SUCCESS);
    } catch {
      setStatus(FAIL);
    }
  }, []);
  useEffect(() => void load(), [load]);

  /** What was chosen before, as far as the tree holds it. */
  const before = useMemo(() => {
    const nodes = nodesWith(new Set(selectedParty?.map(({ id }) => id)), tree);
    return isSingle ? nodes.slice(0, 1) : nodes;
  }, [isSingle, selectedParty, tree]);

  useEffect(() => {
    const timer = setTimeout(() => {
      const { current } = list;
      if (!current || (isSingle && tapped.current)) return;
      for (const { index } of before) if (current.getItem(index).selected !== SELECTED) current.changeSelected(index);
    }, 300);
    return () => clearTimeout(timer);
  }, [before, isSingle]);

  const renderItem = useCallback(
    ({ item }: { item: AccordionNode }) => (
      <OrganisationRow
        node={item}
        onToggle={() => {
          tapped.current = true;
          list.current?.changeSelected(item.index);
        }}
        onExpand={() => void list.current?.changeShowChild(item.index)}
      />
    ),
    [],
  );

  const choice = (): AccordionNode[] => {
    if (!tree.length) return selectedParty ?? []; // nothing to choose from takes nothing away
    if (!tapped.current) return before.map((node) => ({ ...node, selected: SELECTED }));
    return [list.current!.getSelected()].flat() as AccordionNode[];
  };
  const finish = () => {
    selectParty?.(choice());
    navigation.pop();
  };
  return (
    <PickerPage title="按组织选" onFinish={finish}>
      <RequestStatusView status={status} onReload={load}>
        {tree.length ? (
          <AccordionSelectList
            ref={list}
            selectMode={selectMode}
            renderData={async () => tree}
            renderItem={renderItem}
          />
        ) : (
          <EmptyListView />
        )}
      </RequestStatusView>
    </PickerPage>
  );
}
