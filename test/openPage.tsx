import { act, cleanup, render } from '@testing-library/react-native';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { allOptions } from '~/app/navigator/options';
import { NavBar } from '~/component/bars/NavBar';
import { Toast } from '~/component/LGWidget/Toast';
import { WindowLayers } from '~/component/LGWidget/Window';
import { PageBoundary } from '~/component/status/PageBoundary';
import '~/container';
import { startSession } from '~/container/mine/session';
import { getBaseConfig } from '~/core/environment';
import { GET_MY_MESSAGE, type UserProfile } from '~/core/profile';
import type { HeaderOptions, PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { getModalPage, getNav } from '~/navigation/registry';
import type { RouteName, Routes } from '~/navigation/routes';
import { setTopPage } from '~/navigation/topPage';
import * as http from '~/platform/http';
import type { HttpCall } from '~/platform/http.types';
import { loadData } from '~/store/actions';
import { store } from '~/store/store';

startSession();

interface Call {
  method: string;
  /** From the server's root on, with the query. */
  url: string;
  body?: any;
}
/** What the server answers to a path: its data, an `Error` whose text is the refusal, a page of HTML, or what a call gets. */
export type Replies = Record<string, unknown>;

/** In place of a reply: the connection breaks before it has come. */
export const lostReply = (): Promise<never> => Promise.reject(new Error('Network request failed'));

let opened = 0;

const settled = () => act(() => new Promise<void>((resolve) => setTimeout(resolve)));

function answers(replies: Replies, calls: Call[]) {
  return async ({ url, method, body }: HttpCall) => {
    const call: Call = { method, url: url.slice(getBaseConfig().length), body: body && JSON.parse(body) };
    calls.push(call);
    const reply = replies[call.url.replace(/\?.*$/, '')];
    const data = await (typeof reply === 'function' ? reply(call) : reply);
    const envelope =
      data instanceof Error ? { success: false, errorMsg: data.message } : { success: true, data: data ?? null };
    const text = typeof data === 'string' && data.startsWith('<') ? data : JSON.stringify(envelope);
    return { url, status: 200, headers: {}, text };
  };
}

/**
 * Opens a page as the app does, with its bar, its popups and the real road to a server that answers by path:
 * `await openPage('IssuesDetail', { id: '1' }, { '/api/imIssue/details': issue })`. Replies can be changed afterwards.
 */
export async function openPage<Name extends RouteName>(
  name: Name,
  params: Routes[Name],
  replies: Replies = {},
  user: Partial<UserProfile> = {},
) {
  const entry = getNav()[name] ?? getModalPage()[name];
  if (!entry) throw new Error(`No area has registered the page ${name}`);
  const isCard = name in getNav();
  await act(async () => cleanup()); // what an earlier one of the same test has left
  Toast.hide();
  void store.dispatch(loadData(`${GET_MY_MESSAGE}_SUCCESS`, { id: 'me', userName: '陈思远', ...user }));
  const calls: Call[] = [];
  jest.spyOn(http, 'send').mockImplementation(answers(replies, calls));

  const listeners = new Set<readonly [string, (event: object) => void]>();
  const tell = (event: string, data: object = {}) =>
    act(async () => listeners.forEach(([heard, listener]) => heard === event && listener(data)));
  let isOpen = true;
  let say = (_options: HeaderOptions) => {};
  let change = (_params: object) => {};
  const state = { routeName: name as string, key: `${name}-${++opened}`, params: params as any, index: 1 };
  const close = jest.fn(() => {
    isOpen = false;
  });
  const navigation = {
    state,
    navigate: jest.fn(() => true),
    push: jest.fn(),
    replace: jest.fn(),
    reset: jest.fn(),
    dispatch: jest.fn(),
    goBack: close,
    pop: close,
    closeFrom: close,
    setParams: (changes: object) => change(changes),
    setOptions: (options: HeaderOptions) => say(options),
    isOpen: () => isOpen,
    isFocused: () => isOpen,
    addListener(event: string, listener: (event: object) => void) {
      const entryOf = [event, listener] as const;
      listeners.add(entryOf);
      return () => void listeners.delete(entryOf);
    },
  } as unknown as jest.Mocked<PageNavigation<any>>;

  function Frame() {
    const [said, setSaid] = useState<HeaderOptions>({});
    const [shown, setShown] = useState<object>(params);
    say = (options) => setSaid((before) => ({ ...before, ...options }));
    change = (changes) => setShown((state.params = { ...state.params, ...changes }));
    const options = allOptions(entry!, navigation, said);
    const Screen = entry!.screen;
    return (
      <PageContext.Provider value={navigation}>
        <PageBoundary title={options.title} isFirst={false}>
          {isCard && options.header !== null && (
            <NavBar
              title={options.title}
              showBackButton={options.headerLeft === undefined}
              leftComponent={options.headerLeft}
              rightComponent={options.headerRight}
            />
          )}
          <Screen navigation={navigation} params={shown} />
        </PageBoundary>
        <WindowLayers />
      </PageContext.Provider>
    );
  }
  setTopPage(navigation);
  render(
    <Provider store={store}>
      <Frame />
    </Provider>,
  );
  await settled();
  return {
    navigation,
    /** All that was asked of the server so far. */
    calls,
    /** "focus" when the page above has closed, "blur" when one comes, "beforeRemove" when it is to close. */
    tell,
    settled,
  };
}

export type OpenPage = Awaited<ReturnType<typeof openPage>>;
