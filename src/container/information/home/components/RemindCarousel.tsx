/*
 * Shows the day's reminder cards in a swiper and remembers which of them the user has closed.
 * useClosedCards loads the closed keys of the current user, and the carousel filters its cards by
 * them. Closing a card updates the view at once and then the storage. Closings made before the
 * user is known are kept in memory and saved once the id arrives.
 */
import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '~/component/buttons/IconButton';
import { Swiper } from '~/component/pictures/Swiper';
import { ownStorage } from '~/core/ownStorage';
import { dayjs } from '~/core/timeUtils';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { RowPlace } from './places';

export interface RemindCard {
  /** Cards with the same key are closed together. */
  key: string;
  element: ReactNode;
}

/** Stays the whole day. */
export const signInKey = 'signIn';
/**
 * Both the least height of a card and the height of the placeholder, so the page doesn't jump when
 * the cards appear.
 */
export const remindHeight = 84;

/** Card key to the day on which the user closed the card, kept for each user. */
function useClosedCards() {
  const userId = useStoreState((state) => state.myMes.id);
  // Fixed when the component mounts, so that saving and comparing use the same day even if
  // midnight passes in between.
  const [today] = useState(() => dayjs().format('YYYY-MM-DD'));
  const [hiddenKey, setHiddenKey] = useState<Record<string, string>>({});
  // A ref, because the loading below must see closings made since it began, without starting again
  // for each of them.
  const closedHere = useRef<Record<string, string>>({});
  const storageKey = userId && `FirstPageRemind-${userId}`;
  // Without a user there is nothing to load and the cards may show at once. With one, they wait
  // for the storage; otherwise a card closed this morning would flash up before it vanished.
  const [isKnown, setIsKnown] = useState(!storageKey);

  useEffect(() => {
    if (!storageKey) return undefined;
    // Cleared when the user changes or the component goes, so that a late answer isn't taken for
    // the wrong user.
    let wanted = true;
    void ownStorage
      .getRecord<Record<string, string>>(storageKey)
      .catch(() => undefined)
      .then((stored) => {
        if (!wanted) return;
        // Closings made here come last and win: if the storage has yesterday for a key and the
        // user has just closed it, today remains. After a failed read `stored` is undefined, which
        // spreads to nothing.
        const all = { ...stored, ...closedHere.current };
        setHiddenKey(all);
        setIsKnown(true);
        // closed before it was known whose cards they are
        if (Object.keys(closedHere.current).length) ownStorage.save(storageKey, JSON.stringify(all));
      });
    return () => {
      wanted = false;
    };
  }, [storageKey]);

  // Adds to the entries already loaded, since the whole record is written back and the other keys
  // would be lost otherwise.
  const close = (key: string) => {
    closedHere.current[key] = today;
    const all = { ...hiddenKey, [key]: today };
    setHiddenKey(all);
    if (storageKey) ownStorage.save(storageKey, JSON.stringify(all));
  };
  // An entry counts only on its own day. Yesterday's needn't be deleted: it no longer equals
  // today, and the next closing overwrites it.
  return { isKnown, isClosed: (key: string) => hiddenKey[key] === today, close };
}

const renderItem = ({ item }: { item: RemindCard }) => <View style={styles.card}>{item.element}</View>;

/** Reminders of the day, one at a time; all but signing in can be closed until tomorrow. */
export function RemindCarousel({ cards }: { cards: RemindCard[] }) {
  const { isKnown, isClosed, close } = useClosedCards();
  // Swiper gets this list, so the index that it hands to renderPagination belongs to `shown` and
  // not to `cards`. With the greetings closed, index 0 is the signing in.
  const shown = cards.filter(({ key }) => !isClosed(key));

  // The layer covers the whole card; box-none lets swipes and presses through to it, while the
  // close button still takes its own.
  const renderPagination = (index: number, count: number) => (
    <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
      {count > 1 && (
        <View style={styles.bars} pointerEvents="none">
          {shown.map((_card, place) => (
            <View key={place} style={[styles.bar, place === index && styles.current]} />
          ))}
        </View>
      )}
      {shown[index]!.key !== signInKey && (
        <IconButton
          icon="close"
          size={16}
          color={themeVars.color_text_light_grey}
          label="今天不再显示"
          style={styles.close}
          onPress={() => close(shown[index]!.key)}
        />
      )}
    </View>
  );

  // Not known yet and nothing left are different cases: the first holds the room, the second gives
  // it up.
  if (!isKnown) return <RowPlace height={remindHeight} />;
  if (!shown.length) return null;
  return (
    <View style={styles.box}>
      <Swiper data={shown} renderItem={renderItem} renderPagination={renderPagination} />
    </View>
  );
}

/**
 * minHeight rather than height, so that a card with larger text can grow.
 */
const styles = StyleSheet.create({
  box: { width: '100%', backgroundColor: themeVars.color_fill },
  card: { width: '100%', minHeight: remindHeight, justifyContent: 'center' },
  bars: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: themeVars.space_sm,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: themeVars.space_xs,
  },
  bar: { width: 12, height: 3, borderRadius: 2, backgroundColor: themeVars.color_bar_line },
  current: { backgroundColor: themeVars.color_text_light_grey },
  close: { position: 'absolute', top: 0, right: 0 },
});
