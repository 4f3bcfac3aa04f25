import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Keyboard, type FlatList, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import type { ImRecord } from '~/messaging/ImManager';
import { store } from '~/store/store';

/** Within this distance from the newest message the list follows the chat. */
const nearEnd = 24;
/** Whoever is further away reads; what is written meanwhile waits until the reader comes back. */
const far = 400;
const keyboardTime = 300;

/** Where in the chat the user reads, for a list that begins with the newest message. */
export function useReadingPlace(records: ImRecord[]) {
  const list = useRef<FlatList<ImRecord>>(null);
  const [away, setAway] = useState(false);
  /** The newest message that a reader far up is shown. */
  const [lastShown, setLastShown] = useState<string>();
  const [unseen, setUnseen] = useState(false);

  const newestFirst = useMemo(() => {
    const end = lastShown ? records.findIndex(({ msgId }) => msgId === lastShown) + 1 : 0;
    return records.slice(0, end || undefined).reverse();
  }, [records, lastShown]);

  const onScroll = ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) => {
    setAway(contentOffset.y > nearEnd);
    setLastShown((known) => (contentOffset.y > far ? (known ?? newestFirst[0]?.msgId) : undefined));
    if (contentOffset.y <= nearEnd) setUnseen(false);
  };
  const toEnd = useCallback(() => {
    setLastShown(undefined);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, []);

  const known = useRef(records);
  useEffect(() => {
    const before = known.current;
    known.current = records;
    const newest = records.at(-1);
    if (!newest || newest.msgId === before.at(-1)?.msgId) return;
    const isReloaded = !!before[0] && records[0]!.time > before[0].time;
    if (!away || isReloaded || newest.from === store.getState().myMes.id) toEnd();
    else setUnseen(true);
  }, [records, away, toEnd]);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const keyboard = Keyboard.addListener('keyboardDidShow', () => {
      timer = setTimeout(toEnd, keyboardTime);
    });
    return () => {
      keyboard.remove();
      clearTimeout(timer);
    };
  }, [toEnd]);

  return { list, newestFirst, away, unseen, onScroll, toEnd };
}
