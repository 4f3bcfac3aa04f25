/*
 * Keeps the way that the user has taken through the organisations and moves along it. A load
 * fetches the layer, then its counts, and then adds an entry to `way` or starts it anew; the last
 * entry is what is shown, and `back` drops it without a request. `latest` numbers the loads, so
 * that a reply is ignored once a newer load or a step back has overtaken it or the page is no
 * longer open.
 */
import { useRef, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import { usePageNavigation } from '~/navigation/PageContext';
import { getCounts, getLayer, type OrgCounts, type OrgLayerNode } from './api';

interface Organisation {
  orgId: string;
  orgName: string;
  orgListData: OrgLayerNode[];
  orgData: OrgCounts;
  /** None below it: a card stands for it. */
  isLastOrg: boolean;
}

/** The organisations level by level, each kept for the way back. */
export function useOrganisations(onShown: (title?: string) => void) {
  const navigation = usePageNavigation();
  const [way, setWay] = useState<Organisation[]>([]);
  const [failure, setFailure] = useState('');
  const latest = useRef(0);

  const loadListItemData = async ({ id, orgName = '', hasNext }: OrgLayerNode) => {
    const turn = ++latest.current;
    setFailure('');
    const isLate = () => turn !== latest.current || !navigation.isOpen();
    try {
      // Only an explicit false saves the request; `begin` leaves `hasNext` out and so asks with an
      // empty id.
      const layer = hasNext === false ? [] : await getLayer(id);
      const node = Array.isArray(layer) ? undefined : layer;
      const orgListData = (Array.isArray(layer) ? layer : (layer.children ?? [])).filter(Boolean);
      // A single node answers by its own `hasNext`; a bare list means the last level when it is
      // empty.
      const isLastOrg = node ? node.hasNext === false : !orgListData.length;
      const own = { id, orgName, ...(isLastOrg && node && { id: node.id, orgName: node.orgName ?? '' }) };
      const orgData = await getCounts(own.id, isLastOrg);
      if (isLate()) return;
      // an organisation that comes with what lies below it is a new beginning
      const isStart = !!node && orgListData.length > 0;
      const found = isStart ? { id: node.id, orgName: node.orgName ?? '' } : own;
      const next = { orgId: found.id, orgName: found.orgName, orgListData, orgData, isLastOrg };
      // If `way` changes during this load, the turn has gone up too, and the check above has
      // already ended it.
      setWay(isStart ? [next] : [...way, next]);
      onShown(id || isLastOrg ? found.orgName : undefined);
    } catch (error) {
      if (isLate()) return;
      const text = failureText(error);
      Toast.fail(text);
      setFailure(text);
    }
  };
  return {
    shown: way.at(-1),
    failure: way.length ? '' : failure,
    canGoBack: way.length > 1,
    begin: () => void loadListItemData({ id: '' }),
    // A missing `hasNext` becomes false here, so such a node opens as a last one, without asking
    // for a layer.
    open: (node: OrgLayerNode) => loadListItemData({ ...node, hasNext: !!node.hasNext }),
    back() {
      // Comes first, so that a load still under way can't add its entry after the step back. At
      // least two entries are needed, which `canGoBack` tells.
      latest.current++;
      onShown(way.at(-2)!.orgName);
      setWay(way.slice(0, -1));
    },
  };
}
