import { useCallback, useEffect, useRef, useState } from 'react';
import { failureText, isRefusal } from '~/core/request/failure';
import { surely } from '~/core/surely';
import { useRenewal, type RenewalOptions } from '~/core/useRenewal';
import { usePageNavigation } from '~/navigation/PageContext';
import { Toast } from '../LGWidget/Toast';
import type { RequestStatus } from './RequestStatusView';

/**
 * How a quiet reload stands that the page has asked for, or a change. Until it has come, nobody knows what can still be
 * done with the record.
 */
export type Renewal = 'loading' | 'fail' | undefined;

interface RecordOptions<T> extends RenewalOptions {
  /** What the page was opened with: it is shown at once, and not asked for before it is out of date. */
  known?: T;
  /** Unless given, the user is told. */
  onFailure?: (error: unknown) => void;
}

/**
 * One record of the server, asked for again as told (see `useRenewal`). A quiet reload leaves the page as it is until the
 * answer has come, and when none comes; `load` answers false then.
 */
export function useRecord<T>(
  read: () => Promise<T>,
  { known, onFailure = (error) => Toast.fail(failureText(error)), shows, renewsOnReturn }: RecordOptions<T> = {},
) {
  const navigation = usePageNavigation();
  const [isKnown] = useState(known !== undefined);
  const [record, setRecord] = useState(known);
  const [status, setStatus] = useState<RequestStatus>(isKnown ? 'success' : 'loading');
  const [refusal, setRefusal] = useState<string>();
  const [renewal, setRenewal] = useState<Renewal>();
  const latest = useRef({ read, onFailure, round: 0, hasRecord: isKnown, isViewed: false, asked: () => () => {} });
  useEffect(() => {
    Object.assign(latest.current, { read, onFailure });
  });
  const load = useCallback(
    async (quiet = false, isChanged = false, isRoutine = false): Promise<boolean> => {
      const round = ++latest.current.round;
      const takeBack = latest.current.asked();
      const isLate = () => round !== latest.current.round || !navigation.isOpen();
      // Nothing is known to have changed: the page stays whole meanwhile, unless it was waiting already.
      const become = (state: Renewal) => setRenewal((before) => (isRoutine && !before ? undefined : state));
      if (!quiet) setStatus('loading');
      become(quiet ? 'loading' : undefined);
      try {
        const found = await surely(() => latest.current.read(), quiet && !isRoutine);
        if (isLate()) return true;
        latest.current.hasRecord = true;
        setRecord(() => found);
        setStatus('success');
        setRenewal(undefined);
        return true;
      } catch (error) {
        if (isLate()) return true;
        takeBack();
        const isFirst = !quiet || isChanged || !latest.current.hasRecord;
        const isRefused = isFirst && isRefusal(error);
        setRefusal(isRefused ? error.message : undefined);
        const isAskedFor = !isRoutine || !latest.current.hasRecord; // by the user
        if (isAskedFor && (!isRefused || !latest.current.isViewed)) latest.current.onFailure(error);
        if (quiet) become('fail');
        // A quiet reload also answers for the first load that it has overtaken.
        setStatus((before) => (quiet && !isChanged && before !== 'loading' ? before : 'fail'));
        return false;
      }
    },
    [navigation],
  );
  useEffect(() => {
    if (!isKnown) void load();
  }, [load, isKnown]);
  /** After a step that has changed the record: when it can't be read again, better none of it than how it was before. */
  const renew = useCallback(() => load(true, true), [load]);
  const asked = useRenewal((isChanged) => (isChanged ? renew() : load(true, false, true)), { shows, renewsOnReturn });
  useEffect(() => {
    latest.current.asked = asked;
  }, [asked]);
  return {
    record,
    status,
    /** The server's own words when it has refused the record: asked again it would say them again. */
    refusal,
    renewal,
    load,
    renew,
    /**
     * For a `RequestStatusView`: the server's own words stand there, and another try is offered where it can help. Where a
     * page does without it, they are told like any failure.
     */
    get view() {
      latest.current.isViewed = true;
      return {
        status: status === 'fail' && refusal ? 'failWithoutReload' : status,
        failWithoutReloadTitle: refusal,
        onReload: (): void => void load(),
      } as const;
    },
  };
}

/** How a record is loaded, for whatever shows it. */
export type RecordView = ReturnType<typeof useRecord>['view'];
