import { useRef, useState } from 'react';
import { Toast } from '../../../component/LGWidget/Toast';
import { failureText } from '../../../core/request/failure';
import { getCounts, getLayer, type OrgCounts, type OrgLayerNode } from './api';

interface Organisation {
  orgId: string;
  orgName: string;
  below: OrgLayerNode[];
  counts: OrgCounts;
  /** None below it: a card stands for it. */
  isLast: boolean;
}

/** The organisations level by level, each kept for the way back. */
export function useOrganisations(onShown: (title?: string) => void) {
  const [way, setWay] = useState<Organisation[]>([]);
  const [failure, setFailure] = useState('');
  const latest = useRef(0);

  const open = async ({ id, orgName = '', hasNext }: OrgLayerNode) => {
    const turn = ++latest.current;
    setFailure('');
    try {
      const layer = hasNext === false ? [] : await getLayer(id);
      const node = Array.isArray(layer) ? undefined : layer;
      const below = (Array.isArray(layer) ? layer : (layer.children ?? [])).filter(Boolean);
      const isLast = node ? node.hasNext === false : !below.length;
      const own = { id, orgName, ...(isLast && node && { id: node.id, orgName: node.orgName ?? '' }) };
      const counts = await getCounts(own.id, isLast);
      if (turn !== latest.current) return;
      // an organisation that comes with what lies below it is a new beginning
      const isStart = !!node && below.length > 0;
      const found = isStart ? { id: node.id, orgName: node.orgName ?? '' } : own;
      const next = { orgId: found.id, orgName: found.orgName, below, counts, isLast };
      setWay(isStart ? [next] : [...way, next]);
      onShown(id || isLast ? found.orgName : undefined);
    } catch (error) {
      if (turn !== latest.current) return;
      const text = failureText(error);
      Toast.fail(text);
      setFailure(text);
    }
  };
  return {
    shown: way.at(-1),
    failure: way.length ? '' : failure,
    canGoBack: way.length > 1,
    begin: () => void open({ id: '' }),
    open: (node: OrgLayerNode) => open({ ...node, hasNext: !!node.hasNext }),
    back() {
      latest.current++;
      onShown(way.at(-2)!.orgName);
      setWay(way.slice(0, -1));
    },
  };
}
