/*
 * Hosts the web page that draws the book and carries messages both ways. After each load
 * `renderBook` sends the book's address with theme and letter size, then the locations and the
 * place to open at; the commands of the ref go out through the same `send`. Incoming text is
 * parsed in `hear`, which keeps the place, runs this component's own handlers and then the
 * parent's. A failed load restarts the file server before the page is loaded again.
 */
import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { PixelRatio } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { StaticWebView } from '~/component/web/StaticWebView';
import type { StaticWebViewHandle } from '~/component/web/StaticWebView.types';
import { studyJobTypes as types } from '~/container/study/types';
import { loadData } from '~/store/actions';
import { store } from '~/store/store';
import type { ReadingOrder } from '../aloud/useReadingAloud';
import { bookFileName } from '../bookFiles';
import { bookSettingsStore, type KeptBook } from '../bookSettingsStore';
import { readerServer } from './readerServer';

export interface ReaderCommands {
  changeCurrentCatelog(section: string): void;
  hiddenBottom(): void;
  changeTheme(name: string): void;
  /**
   * In percent, such as 62.35, whereas `locations` carries a fraction.
   */
  changeProgress(percent: number): void;
  changeFont(size: number): void;
  /** Another page lies over the book, or has gone. */
  cover(isCovered: boolean): void;
  send(order: ReadingOrder): void;
  /** The file server first, which the phone may have ended. */
  reload(): void;
}

interface ReaderWebViewProps {
  id: string;
  /** Address of the phone's file server. */
  origin: string;
  /** Where the book opens. */
  beginning: () => Promise<Pick<KeptBook, 'progress' | 'place'>>;
  /** The page has come up, for the first time or anew. */
  onLoad: () => void;
  /** What becomes of the page's messages, by their `method`. */
  reactions: Record<string, (args: any) => void>;
  ref: Ref<ReaderCommands>;
}

// The phone enlarges the letters of the app's own texts; those of a book follow.
const lettersOf = (size: number) => Math.round(size * PixelRatio.getFontScale());

/** The page that draws the book. */
export function ReaderWebView({ id, origin, beginning, onLoad, reactions, ref }: ReaderWebViewProps) {
  const view = useRef<StaticWebViewHandle>(null);
  const retry = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(retry.current), []);
  // With no view mounted the order is dropped, not queued.
  const send = (order: { method: string; args?: unknown; params?: unknown }) => view.current?.call('receive', order);
  // The page is reloaded only once the server has started; if that fails, nothing more happens
  // here.
  const reload = () =>
    void readerServer.restartServer().then(
      () => view.current?.reload(),
      () => {},
    );
  useImperativeHandle(ref, () => ({
    changeCurrentCatelog: (args) => send({ method: 'category', args }),
    hiddenBottom: () => send({ method: 'hiddenBottom' }),
    changeTheme: (args) => send({ method: 'changeTheme', args }),
    changeProgress: (args) => send({ method: 'changeProgress', args }),
    changeFont: (args) => send({ method: 'changeFont', args: lettersOf(args) }),
    cover: (args) => send({ method: 'cover', args }),
    send,
    reload,
  }));

  // Theme and size are read from the store at each load, so a reload gets the present ones.
  // `loadss` goes out before the waiting, and locations and place are then looked up together. A
  // kept '62.35' is sent as 0.6235, a progress that is no number as 0.
  const renderBook = async () => {
    onLoad();
    const { currentTheme, bookFontsize } = store.getState();
    const url = `${origin}/${encodeURIComponent(bookFileName(id))}`;
    send({ method: 'loadss', params: { url, theme: currentTheme, fontSize: lettersOf(bookFontsize) } });
    const [loc, { progress, place }] = await Promise.all([bookSettingsStore.getLocations(id), beginning()]);
    send({ method: 'locations', params: { loc, percent: Number(progress) / 100 || 0, place } });
  };

  // Renewed after every render, so a message meets the parent's newest closures even if the view
  // holds on to an older `hear`.
  const latest = useRef(reactions);
  useEffect(() => {
    latest.current = reactions;
  });
  // These get the whole message; the parent's `reactions` get just `args`, or `value` where that
  // is missing. A method may stand in both, as `webLocations` does, and then both run.
  const own: Record<string, (message: any) => void> = {
    category: ({ args }) => void store.dispatch(loadData(types.CHANGE_CATALOG, args.toc)),
    sectionChange: ({ args }) => void store.dispatch(loadData(types.CHANGE_CURRENT_CATALOG, args)),
    toast: ({ content }) => Toast.info(content),
    webLocations: ({ args }) => void bookSettingsStore.saveLocations(id, args),
  };
  const hasWarned = useRef(false);
  const keepPlace = ({ args, place }: { args: string; place?: string }) =>
    bookSettingsStore.changeBookProgress(id, args, place).catch(() => {
      if (!hasWarned.current) Toast.fail('阅读进度没有保存，请检查手机存储空间');
      hasWarned.current = true;
    });
  // `Object.hasOwn` keeps a method named like an inherited member, such as `toString`, from being
  // called as a handler; unknown methods are ignored.
  const hear = (text: string) => {
    const message = JSON.parse(text);
    const { method } = message;
    if (method === 'changePercent') void keepPlace(message);
    if (Object.hasOwn(own, method)) own[method]!(message);
    if (Object.hasOwn(latest.current, method)) latest.current[method]!(message.args ?? message.value);
  };
  return (
    <StaticWebView
      setRef={view}
      uri={`${origin}/book.html`}
      onMessage={hear}
      onLoad={renderBook}
      onError={() => {
        retry.current = setTimeout(reload, 1000);
      }}
    />
  );
}
