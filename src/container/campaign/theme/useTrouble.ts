import { useCallback, useEffect, useRef, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import type { RequestStatus } from '~/component/status/RequestStatusView';
import { failureText } from '~/core/request/failure';
import { getCodes, getTrouble, type TroubleCode, type TroubleRecord } from './api';
import { status as states } from './stages';

/** A problem with the sources and kinds that there are; without an id a new one. */
export function useTrouble(id: string) {
  const [status, setStatus] = useState<RequestStatus>('loading');
  const [trouble, setTrouble] = useState<Partial<TroubleRecord>>({ state: states.draft });
  const [codes, setCodes] = useState<{ sources: TroubleCode[]; types: TroubleCode[] }>({ sources: [], types: [] });
  const known = useRef<typeof codes>(undefined);
  const load = useCallback(async () => {
    setStatus((before) => (before === 'success' ? before : 'loading'));
    try {
      if (!known.current) {
        const [sources, types] = await Promise.all([getCodes('sources'), getCodes('types')]);
        known.current = { sources, types };
        setCodes(known.current);
      }
      const { sources, types } = known.current;
      setTrouble(
        id
          ? await getTrouble(id)
          : { state: states.draft, source: sources[0]?.codeId, types: types.slice(0, 1).map(({ codeId }) => codeId) },
      );
      setStatus('success');
      Toast.leave();
    } catch (error) {
      Toast.fail(failureText(error));
      setStatus('fail');
    }
  }, [id]);
  useEffect(() => void load(), [load]);
  return { status, trouble, ...codes, load };
}
export type TroubleHandle = ReturnType<typeof useTrouble>;
