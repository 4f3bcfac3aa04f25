import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { failureText } from '~/core/request/failure';
import { useRenewal } from '~/core/useRenewal';
import { wait } from '~/core/wait';
import { usePageNavigation } from '~/navigation/PageContext';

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
 * Loads a page that is put together from many replies. A part that is missing shows as soon as it has come, while the
 * page opens and later too. What is shown already, a refresh changes in one step and only when all has come; a failure
 * leaves it as it was. Without any of the `main` parts there is no page.
 */
export function usePageParts<Parts extends object>(ask: Ask<Parts>, main: readonly (keyof Parts)[]) {
  const [shown, setShown] = useState<Shown<Parts>>({ parts: {}, failed: [] });
  const [refreshing, setRefreshing] = useState(true);
  const navigation = usePageNavigation();
  const state = useRef({ run: 0, newest: 0, pulls: 0, opening: false, hasContent: false, left: false });

  const load = useCallback(
    async (pulled: boolean, asked: ReturnType<typeof ask>): Promise<boolean> => {
      const now = state.current;
      const run = ++now.run;
      const isCurrent = () => run > now.newest && !now.left;
      const rest = pulled && wait(shortestRefresh);
      now.pulls += Number(pulled);
      if (pulled) setRefreshing(true);

      const names = Object.keys(asked) as (keyof Parts)[];
      const opens = !now.opening && !now.hasContent;
      if (opens) setShown({ parts: {}, failed: [] });
      now.opening ||= opens;
      const fill = (name: keyof Parts, came: boolean, value?: Parts[keyof Parts]) => {
        if (!isCurrent()) return;
        now.hasContent ||= came && main.includes(name);
        setShown((before) => {
          if (before.parts[name] !== undefined) return before;
          const failed = before.failed.filter((other) => other !== name);
          return came
            ? { parts: { ...before.parts, [name]: value }, failed }
            : { parts: before.parts, failed: [...failed, name] };
        });
      };
      const filling = names.map((name) =>
        asked[name].then(
          (value) => fill(name, true, value),
          () => fill(name, false),
        ),
      );
      if (opens) {
        void Promise.all(filling).then(() => {
          now.opening = false;
        });
      }

      let worked = false;
      try {
        const values = await Promise.all(names.map((name) => asked[name]));
        worked = true;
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
        // The page that covers this one may have come without a fault.
        if (pulled && isCurrent() && navigation.isFocused()) Toast.fail(failureText(error));
        if (opens) await rest; // others may still come before the page is called empty
      }
      now.pulls -= Number(pulled);
      if (!now.pulls) setRefreshing(false);
      return worked;
    },
    [main, navigation],
  );
  const refresh = useCallback((pulled: boolean) => load(pulled, ask()), [load, ask]);

  // Before the page is painted and before anything that its parts may ask for, yet not while it is drawn: a drawing may
  // be begun several times.
  useLayoutEffect(() => {
    const now = state.current;
    now.left = false;
    void refresh(true);
    return () => {
      now.left = true;
    };
  }, [refresh]);
  useRenewal(() => refresh(false), { shows: 'signIn', renewsOnReturn: true });

  const isEmpty = !refreshing && !main.some((name) => name in shown.parts);
  return { ...shown, isEmpty, refreshing, refresh };
}
