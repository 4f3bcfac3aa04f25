import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { failureText } from '../../../core/request/failure';
import { Toast } from '../../../component/LGWidget/Toast';
import { useReturn } from '../../../navigation/PageContext';

/** One request for each part, in the order in which they are sent. */
type Ask<Parts> = () => { [Name in keyof Parts]: Promise<Parts[Name]> };

interface Shown<Parts> {
  /** What has come so far. */
  parts: Partial<Parts>;
  /** What could not be loaded when the page opened. */
  failed: readonly PropertyKey[];
}

const shortestRefresh = 800;

/**
 * Loads a page that is put together from many replies. While it opens, each part shows as soon as it has come. From
 * then on a refresh changes the page in one step and only when all of it has come; a failure leaves it as it was.
 * Without any of the `main` parts there is no page.
 */
export function usePageParts<Parts extends object>(ask: Ask<Parts>, main: readonly (keyof Parts)[]) {
  const [shown, setShown] = useState<Shown<Parts>>({ parts: {}, failed: [] });
  const [refreshing, setRefreshing] = useState(true);
  const state = useRef({ run: 0, newest: 0, pulls: 0, opening: false, hasContent: false, left: false });

  const load = useCallback(
    async (pulled: boolean, asked: ReturnType<typeof ask>) => {
      const now = state.current;
      const run = ++now.run;
      const isCurrent = () => run > now.newest && !now.left;
      const rest = pulled && new Promise((resolve) => setTimeout(resolve, shortestRefresh));
      now.pulls += Number(pulled);
      if (pulled) setRefreshing(true);

      const names = Object.keys(asked) as (keyof Parts)[];
      const opens = !now.opening && !now.hasContent;
      if (opens) {
        now.opening = true;
        setShown({ parts: {}, failed: [] });
        const settling = names.map((name) =>
          asked[name].then(
            (value) => {
              if (!isCurrent()) return;
              now.hasContent ||= main.includes(name);
              setShown(({ parts, failed }) => ({ parts: { ...parts, [name]: value }, failed }));
            },
            () => {
              if (isCurrent()) setShown(({ parts, failed }) => ({ parts, failed: [...failed, name] }));
            },
          ),
        );
        void Promise.all(settling).then(() => {
          now.opening = false;
        });
      }

      try {
        const values = await Promise.all(names.map((name) => asked[name]));
        await rest;
        if (isCurrent()) {
          now.newest = run;
          now.hasContent = true;
          if (!opens) {
            const parts = Object.fromEntries(names.map((name, place) => [name, values[place]])) as Parts;
            setShown({ parts, failed: [] });
          }
        }
      } catch (error) {
        if (pulled && isCurrent()) Toast.fail(failureText(error));
        if (opens) await rest; // others may still come before the page is called empty
      }
      now.pulls -= Number(pulled);
      if (!now.pulls) setRefreshing(false);
    },
    [main],
  );
  const refresh = useCallback((pulled: boolean) => load(pulled, ask()), [load, ask]);

  // Sent before the page is drawn for the first time, and before anything that its parts may ask for.
  const [sent] = useState(ask);
  useLayoutEffect(() => {
    const now = state.current;
    now.left = false;
    void load(true, sent);
    return () => {
      now.left = true;
    };
  }, [load, sent]);
  useReturn(() => void refresh(false));

  const isEmpty = !refreshing && !main.some((name) => name in shown.parts);
  return { ...shown, isEmpty, refreshing, refresh };
}
