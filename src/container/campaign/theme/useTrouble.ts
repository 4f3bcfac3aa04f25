import { useRef } from 'react';
import { useRecord } from '~/component/status/useRecord';
import { getCodes, getTrouble, type TroubleCode, type TroubleRecord } from './api';
import { status as states } from './states';

interface Handled {
  trouble: Partial<TroubleRecord>;
  sources: TroubleCode[];
  types: TroubleCode[];
}
const nothing: Handled = { trouble: { state: states.draft }, sources: [], types: [] };

/** A problem with the sources and kinds that there are; without an id a new one. */
export function useTrouble(id: string) {
  const known = useRef<Pick<Handled, 'sources' | 'types'>>(undefined);
  const read = async (): Promise<Handled> => {
    if (!known.current) {
      const [sources, types] = await Promise.all([getCodes('sources'), getCodes('types')]);
      known.current = { sources, types };
    }
    const { sources, types } = known.current;
    const trouble = id
      ? await getTrouble(id)
      : { state: states.draft, source: sources[0]?.codeId, types: types.slice(0, 1).map(({ codeId }) => codeId) };
    return { trouble, sources, types };
  };
  const { record = nothing, view, renew, load } = useRecord(read);
  return {
    ...record,
    view,
    renew,
    /** Looks how it stands, and leaves what is being written where that can't be told. */
    look: () => load(true),
  };
}
export type TroubleHandle = ReturnType<typeof useTrouble>;
