/*
 * Shows one opened book: a web page that draws it, bars above and below, and a drawer with the
 * contents. Orders go down to the page through the `page` ref, while its messages come back
 * through `reactions`, looked up by name in ReaderWebView. Places go through useProgressSync,
 * which holds back reports while another phone's further place is undecided. That place is offered
 * once the page has loaded its locations, after a pause, and with the book in front.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { LikeButton } from '~/component/buttons/LikeButton';
import { BarColours } from '~/component/frame/BarColours';
import { ask } from '~/component/popups/ask';
import { readerThemes } from '~/container/study/look';
import { studyJobTypes as types } from '~/container/study/types';
import { useCovered, usePageNavigation, useReturn } from '~/navigation/PageContext';
import type { Routes } from '~/navigation/routes';
import { useLike } from '~/service/likes';
import { loadData } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { useReadingAloud } from '../aloud/useReadingAloud';
import { bookDownloadService } from '../bookDownloadService';
import { BookCatalogDrawer } from './BookCatalogDrawer';
import { getBottomTitle } from './catalog';
import { ReaderBackButton } from './ReaderBackButton';
import { ReaderMenuBar } from './ReaderMenuBar';
import { ReaderWebView, type ReaderCommands } from './ReaderWebView';
import { useProgressSync } from './useProgressSync';

/** So long the reader has the book to himself before he is asked anything. */
const settling = 3000;

/** The open book between its bars. */
export function BookReader({ id, data, origin }: Routes['BOOK'] & { origin: string }) {
  const navigation = usePageNavigation();
  const { width, fontScale } = useWindowDimensions();
  const [hidden, setHidden] = useState(false);
  const [isCatalogOpen, setCatalogOpen] = useState(false);
  const [percent, setPercent] = useState('0');
  const [locationLoaded, setLocationLoaded] = useState(false);
  const catalog = useStoreState((state) => state.bookCatalog);
  const section = useStoreState((state) => state.currentCatalog);
  const themeName = useStoreState((state) => state.currentTheme);
  // A stored name that matches no theme falls back to the first one.
  const theme = readerThemes.find(({ name }) => name === themeName) ?? readerThemes[0];

  const page = useRef<ReaderCommands>(null);
  const { state, beginning, otherPlace, settleOtherPlace, reachEnd } = useProgressSync(id);
  const { alreadyLike, likeCount, likeOnPress } = useLike(id, state, 'BOOK');
  // Both sides must be told: the state removes the bars here, the order informs the page. In the
  // other direction `showCenter` sets the state alone, as the page already knows.
  const hideMenus = () => {
    setHidden(true);
    page.current?.hiddenBottom();
  };
  const aloud = useReadingAloud({ send: (order) => page.current?.send(order), hideMenus });

  useCovered(() => {
    aloud.stop();
    page.current?.cover(true);
  });

  useEffect(() => {
    void store.dispatch(loadData(types.OPEN_BOOK));
  }, [id]);

  // Cleared on leaving, so that a question still waiting out its pause doesn't come up over
  // another page.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  // Not set back while this reader is mounted, so a reload of the page doesn't bring the question
  // a second time.
  const hasAsked = useRef(false);
  /** Waits until the book is in front. */
  const question = useRef<() => void>(undefined);
  // Takes the question out once it is asked. With another page in front it stays in `question`,
  // and the return handler below tries again.
  const askInFront = () => {
    if (!navigation.isFocused()) return;
    question.current?.();
    question.current = undefined;
  };
  useReturn(() => {
    page.current?.cover(false);
    askInFront();
  });
  /** Until the book stands at the other phone's place, that one counts. */
  const jumpsTo = useRef(0);
  const offerOtherPlace = async () => {
    const place = await otherPlace();
    // Checked after the wait and set with no wait between, so two overlapping calls can't both get
    // through.
    if (!place || hasAsked.current) return;
    hasAsked.current = true;
    // `jumpsTo` is set before the order, so that the next `changePercent` finds it and settles the
    // place. Settled at once instead, a save from the old position, say 10 with 62.35 on the
    // server, would overwrite the further place.
    const jump = () => {
      jumpsTo.current = place;
      page.current?.changeProgress(place);
    };
    timer.current = setTimeout(() => {
      question.current = () =>
        ask('提示', `监测到你在其他地方阅读到${place}%,是否跳转？`, [
          { text: '取消', onPress: () => settleOtherPlace(place) },
          { text: '确定', onPress: jump },
        ]);
      askInFront();
    }, settling);
  };
  /** On a phone that has just fetched the book, its list of places is still to be made: it asks from the next time on. */
  const isFirstTime = useRef(false);

  const reactions = {
    ...aloud.reactions,
    reachEnd,
    // The first percent after a jump counts as the arrival, whatever its value; 0 then stands for
    // no jump under way.
    changePercent(reached: string) {
      setPercent(reached);
      if (jumpsTo.current) settleOtherPlace(jumpsTo.current);
      jumpsTo.current = 0;
    },
    showCenter: (shown: boolean) => setHidden(!shown),
    webLocations: () => {
      isFirstTime.current = true;
    },
    webLocationsLoaded() {
      setLocationLoaded(true);
      // A failed request for the place is dropped silently; `hasAsked` is still false then, so a
      // later load can offer it.
      if (!isFirstTime.current) offerOtherPlace().catch(() => {});
    },
    notFetched() {
      if (!navigation.isOpen()) return;
      ask('提示', '电子书没有打开，请重试', [
        { text: '返回', onPress: () => navigation.goBack() },
        { text: '重试', onPress: () => page.current?.reload() },
      ]);
    },
    broken() {
      if (!navigation.isOpen()) return; // nothing of a page that is being taken away tells of its book
      // The removal isn't waited for, and the message can't be cancelled: its one button leads
      // back, with no retry as in `notFetched`.
      void bookDownloadService.remove(id);
      ask('提示', '电子书文件已损坏，请返回后重新下载', [{ text: '返回', onPress: () => navigation.goBack() }], {
        cancelable: false,
      });
    },
  };

  return (
    <View style={[styles.page, { backgroundColor: theme.ground }]}>
      <BarColours top={theme.ground} rest={theme.ground} />
      <View style={[styles.book, !hidden && styles.underBar]}>
        <ReaderWebView
          ref={page}
          id={id}
          origin={origin}
          beginning={beginning}
          onLoad={aloud.pageLoaded}
          reactions={reactions}
        />
      </View>
      <View style={[styles.top, { backgroundColor: theme.ground }]}>
        {!hidden && (
          <View style={[styles.bar, { borderColor: theme.border }]}>
            <ReaderBackButton title={data?.title} theme={theme} />
            <LikeButton isBig isLike={alreadyLike} number={likeCount || ''} onPress={likeOnPress} />
          </View>
        )}
        <View style={styles.status}>
          <Text style={[styles.fact, { color: theme.color }]} numberOfLines={1}>
            {getBottomTitle(catalog, section, width, fontScale)}
          </Text>
          {locationLoaded && <Text style={[styles.fact, { color: theme.color }]}>{percent}%</Text>}
        </View>
      </View>
      {!hidden && (
        <ReaderMenuBar
          theme={theme}
          percent={Number(percent)}
          locationLoaded={locationLoaded}
          reading={aloud.reading}
          page={page}
          onRead={aloud.toggle}
          onCatalog={() => {
            hideMenus();
            setCatalogOpen(true);
          }}
        />
      )}
      <BookCatalogDrawer
        visible={isCatalogOpen}
        theme={theme}
        book={data}
        onClose={() => setCatalogOpen(false)}
        onChoose={(chosen) => {
          setCatalogOpen(false);
          if (chosen !== section) page.current?.changeCurrentCatelog(chosen);
        }}
      />
    </View>
  );
}

/**
 * The book's margins add up to one bar height, 31 above and 60 - 31 = 29 below, with or without
 * the bars. With them it is shifted by 60: its top goes from 31 to 91, right under bar and status
 * line, and its lowest 31 pass the page's edge, where `overflow: 'hidden'` cuts them.
 */
const barHeight = 60;
const statusHeight = 31;

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  book: { flex: 1, marginTop: statusHeight, marginBottom: barHeight - statusHeight },
  // Moved, not made smaller: its pages stay divided as they are.
  underBar: { transform: [{ translateY: barHeight }] },
  top: { position: 'absolute', top: 0, right: 0, left: 0 },
  bar: {
    height: barHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingRight: themeVars.space_xl,
    borderBottomWidth: 0.5,
  },
  status: {
    height: statusHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: themeVars.space_xl,
  },
  fact: { fontSize: themeVars.font_size_caption },
});
