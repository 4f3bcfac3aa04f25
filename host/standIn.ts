// A stand-in for the Android host, enough to run the script bundle: named native modules, and a view manager that keeps
// the tree of views. It draws nothing; it tells what the bundle asks of the host and what it would show. It runs in Node
// and on the phone's own engine (hermes/machine.ts), so it takes nothing that only one of them has.
import type { Clock } from './clock.ts';

/** Whoever is asked to pick something thinks better of it. */
const cancelled = () => Promise.reject(Object.assign(new Error('cancelled'), { code: 'cancelled' }));

const dialogConstants = {
  buttonClicked: 'buttonClicked',
  dismissed: 'dismissed',
  buttonPositive: -1,
  buttonNegative: -2,
  buttonNeutral: -3,
};

export interface ViewNode {
  view: string;
  props: Record<string, any>;
  handle: unknown;
  kids: ViewNode[];
}

/** What React keeps for a view, then for all around it. */
export function* fibersOf(n: ViewNode): Generator<any> {
  for (let fiber = n.handle as any; fiber; fiber = fiber.return) yield fiber;
}

type Module = Record<string, any>;

const frame = { x: 0, y: 0, width: 360, height: 700 };
const pixels = { width: 1080, height: 2100, scale: 3, fontScale: 1, densityDpi: 480 };
const constants = {
  Dimensions: { windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
  reactNativeVersion: { major: 0, minor: 86, patch: 3 },
  Version: 34,
  Release: '14',
  scriptURL: 'file:///data/index.android.bundle',
};

/** What React hands its work to: one piece after the other, with room for everything else in between. */
const schedulerOf = ({ performance, setImmediate }: Clock) => ({
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
  unstable_now: () => performance.now(),
  unstable_getCurrentPriorityLevel: () => 3,
  unstable_shouldYield: () => false,
  unstable_requestPaint() {},
  unstable_scheduleCallback(_priority: number, work: (() => unknown) | null) {
    const task = { work };
    const run = () => {
      const rest = task.work?.();
      if (typeof rest !== 'function') return;
      task.work = rest as () => unknown;
      setImmediate(run);
    };
    setImmediate(run);
    return task;
  },
  unstable_cancelCallback(task: { work: (() => unknown) | null }) {
    task.work = null;
  },
});

/** A file system that lives in memory; downloads are real. */
function filesModule(emit: (event: string, data: unknown) => void): Module {
  const kept = new Map<string, string | null>();
  return {
    getConstants: () => ({ cachesDirectory: '/caches', documentsDirectory: '/documents' }),
    exists: async (path: string) => kept.has(path),
    makeDirectory: async (path: string) => void kept.set(path, null),
    list: async (path: string) =>
      [...kept]
        .filter(([key]) => key.startsWith(`${path}/`) && !key.slice(path.length + 1).includes('/'))
        .map(([key, file]) => ({
          name: key.slice(path.length + 1),
          path: key,
          isDirectory: !file,
          size: file?.length ?? 0,
        })),
    async readText(path: string) {
      const file = kept.get(path);
      if (!file) throw new Error('File does not exist');
      return file;
    },
    writeText: async (path: string, text: string) => void kept.set(path, text),
    async move(from: string, to: string) {
      kept.set(to, kept.get(from)!);
      kept.delete(from);
    },
    remove: async (path: string) => void kept.delete(path),
    async download(jobId: number, from: string, to: string, headers: Record<string, string>) {
      const reply = await fetch(from, { headers });
      const file = await reply.text();
      kept.set(to, file);
      emit('FilesDownloadProgress', { jobId, bytesWritten: file.length, contentLength: file.length });
      return { statusCode: reply.status, contentType: reply.headers.get('content-type') ?? undefined };
    },
    stopDownload() {},
  };
}

/** With one server the phone's client has five exchanges at once: the next one waits until one ends or is aborted. */
function placesForServers(): <T>(url: string, exchange: () => Promise<T>) => Promise<T> {
  const lines = new Map<string, { free: number; waiting: (() => void)[] }>();
  return async (url, exchange) => {
    const { host } = new URL(url);
    const line = lines.get(host) ?? { free: 5, waiting: [] };
    lines.set(host, line);
    if (line.free) line.free--;
    else await new Promise<void>((go) => line.waiting.push(go));
    return exchange().finally(() => {
      const next = line.waiting.shift();
      if (next) next();
      else line.free++;
    });
  };
}

/** React Native's own HTTP module over Node's fetch, with the two that hold what was received. */
function httpModules(emit: (event: string, data: unknown) => void): Record<string, Module> {
  const received = new Map<string, string>();
  const running = new Map<number, AbortController>();
  const inPlace = placesForServers();
  return {
    Networking: {
      sendRequest(method: string, url: string, id: number, headers: [string, string][], data: any, type: string) {
        const control = new AbortController();
        running.set(id, control);
        const send = async () => {
          const reply = await fetch(url, { method, headers, body: data.string, signal: control.signal });
          emit('didReceiveNetworkResponse', [id, reply.status, Object.fromEntries(reply.headers), reply.url]);
          const body = await reply.text();
          if (type === 'blob') {
            received.set(`blob-${id}`, body);
            emit('didReceiveNetworkData', [id, { blobId: `blob-${id}`, offset: 0, size: body.length }]);
          } else emit('didReceiveNetworkData', [id, body]);
          emit('didCompleteNetworkResponse', [id, null]);
        };
        inPlace(url, send)
          .catch((error) => emit('didCompleteNetworkResponse', [id, String(error), false]))
          .finally(() => running.delete(id));
      },
      abortRequest: (id: number) => running.get(id)?.abort(),
      clearCookies: (done: (had: boolean) => void) => done(false), // it keeps none
    },
    BlobModule: {
      getConstants: () => ({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: null }),
      addNetworkingHandler() {},
      release: (blobId: string) => void received.delete(blobId),
    },
    FileReaderModule: { readAsText: async ({ blobId }: { blobId: string }) => received.get(blobId) },
  };
}

/** Android's key-value store takes no more in all, and takes rows that it can't read any more. */
const storeSize = 6 * 1024 * 1024;
const longestRow = 2 * 1024 * 1024;
const sizeOf = (text = '') => new TextEncoder().encode(text).length;

/** Has the app's script ready; it sees the globals and is evaluated when the function that comes back is called. */
export type Engine = (globals: Record<string, any>) => () => void;

export interface HostOptions {
  /** Entries of the key-value store at the start. */
  stored?: Record<string, string>;
  /** The host's named modules, over those below. */
  modules?: Record<string, Module>;
  /** In the place of the machine's own. */
  clock?: Clock;
}

const machineClock: Clock = {
  setTimeout,
  clearTimeout,
  setInterval,
  clearInterval,
  setImmediate,
  clearImmediate,
  performance,
};

export async function boot(engine: Engine, { stored = {}, modules = {}, clock = machineClock }: HostOptions = {}) {
  const { setTimeout, clearTimeout, setInterval, clearInterval, setImmediate, clearImmediate, performance } = clock;
  const store = new Map(Object.entries(stored));
  const faults: string[] = [];
  /** Kept short: a test that finds hundreds of long ones would compare them for half an hour. */
  const fault = (text: string) => {
    if (faults.length < 20) faults.push(text.slice(0, 2000));
  };
  const dialogs: any[][] = [];
  const calls: { module: string; operation: string; args: unknown[] }[] = [];
  const asked = new Map<string, Module>();
  const callable: Record<string, () => any> = {};
  /** How much faster than ours the app's clock runs. */
  let speed = 1;
  const drawn = new Set<() => void>();
  const emit = (event: string, data: unknown) => callable.RCTDeviceEventEmitter?.().emit(event, data);

  const own: Record<string, Module> = {
    PlatformLocalStorage: {
      getAllKeys: (done: Function) => done(null, [...store.keys()]),
      multiGet(keys: string[], done: Function) {
        if (keys.some((key) => sizeOf(store.get(key)) > longestRow)) return done({ message: 'Row too big' }, null);
        return done(
          null,
          keys.map((key) => [key, store.get(key) ?? null]),
        );
      },
      multiSet(pairs: [string, string][], done: Function) {
        const next = [...new Map([...store, ...pairs])];
        const size = next.reduce((sum, [key, value]) => sum + sizeOf(key) + sizeOf(value), 0);
        if (size > storeSize) return done({ message: 'database or disk is full (code 13 SQLITE_FULL)' });
        for (const [key, value] of pairs) store.set(key, value);
        return done(null);
      },
      multiRemove(keys: string[], done: Function) {
        for (const key of keys) store.delete(key);
        done(null);
      },
    },
    NativeMicrotasksCxx: { queueMicrotask: (run: () => void) => queueMicrotask(run) },
    ExceptionsManager: {
      reportException: (error: any) => fault(`${error.message}\n${error.componentStack ?? ''}`),
    },
    AppInfo: {
      getConstants: () => ({
        appVersion: '2.1.0',
        buildNumber: '933',
        packageId: 'org.pavona.app',
        systemVersion: '14',
      }),
    },
    PushService: { getRegistrationId: async () => '' },
    SecureRandom: { bytes: (count: number) => Array.from({ length: count }, () => Math.floor(Math.random() * 256)) },
    Files: filesModule(emit),
    FileServer: { start: async (port: number) => `http://127.0.0.1:${port}`, stop: async () => {} },
    ...httpModules(emit),
    DialogManagerAndroid: {
      getConstants: () => dialogConstants,
      showAlert: (...args: unknown[]) => dialogs.push(args),
    },
    ImageLoader: {
      async getSize(address: string) {
        if (address.startsWith('data:')) throw new Error('Unsupported uri scheme for encoded image fetch!');
        return { width: 1000, height: 1414 };
      },
    },
    MediaPicker: { open: cancelled, takePicture: cancelled },
    IntentAndroid: { openURL: async () => true, canOpenURL: async () => true },
    NativePerformanceCxx: { now: () => performance.now() },
    // What a view that still stands tells of itself; all lie at the same place.
    NativeDOMCxx: {
      getBoundingClientRect: (n: ViewNode) => (asDrawn(n) ? [0, 0, frame.width, frame.height] : [0, 0, 0, 0]),
      getOffset: () => [null, 0, 0],
      getTextContent: (n: ViewNode) => textOf(asDrawn(n) ?? n),
    },
    ...modules,
  };
  const module = (name: string): Module => {
    let known = asked.get(name);
    if (!known) {
      known = new Proxy(own[name] ?? {}, {
        get(target, operation) {
          if (operation in target) return target[operation as string];
          if (typeof operation !== 'string' || operation === 'then') return undefined;
          if (operation === 'getConstants') return () => constants;
          return (...args: unknown[]) => void calls.push({ module: name, operation, args });
        },
      });
      asked.set(name, known);
    }
    return known;
  };

  let onEvent: (handle: unknown, type: string, payload: unknown) => void = () => {};
  let roots: ViewNode[] = [];
  /** All that is drawn, as long as it stays so. */
  let drawnViews: ViewNode[] | undefined;
  /** A view shows no text that lies bare in it; React says so only in development. */
  const refuseText = (view: string, kids: ViewNode[]) => {
    const bare = kids.find((kid) => kid.view === 'RCTRawText');
    if (bare && !view.endsWith('Text')) fault(`"${bare.props.text}" lies in a ${view}, not in a text`);
  };
  const node = (view: string, given: object | null, handle: unknown, kids: ViewNode[] = []): ViewNode => {
    refuseText(view, kids);
    const props: ViewNode['props'] = given ?? {};
    for (const name of ['disabled', 'selected', 'expanded']) {
      const state = props.accessibilityState?.[name];
      if (![undefined, true, false].includes(state)) fault(`Android ends at a ${view} that is ${name}: ${state}`);
    }
    return { view, props, handle, kids };
  };
  const nothing = () => {};
  const ui = {
    createNode: (_tag: number, view: string, _root: number, props: object, handle: unknown) =>
      node(view, props, handle),
    cloneNode: (n: ViewNode) => node(n.view, n.props, n.handle, n.kids),
    cloneNodeWithNewChildren: (n: ViewNode, kids?: ViewNode[]) => node(n.view, n.props, n.handle, kids ?? []),
    cloneNodeWithNewProps: (n: ViewNode, props: object | null) =>
      node(n.view, { ...n.props, ...props }, n.handle, n.kids),
    cloneNodeWithNewChildrenAndProps(n: ViewNode, first: any, second: any) {
      const [kids, props] = Array.isArray(first) ? [first, second] : [second ?? [], first];
      return node(n.view, { ...n.props, ...props }, n.handle, kids);
    },
    createChildSet: () => [],
    appendChildToSet: (set: ViewNode[], child: ViewNode) => void set.push(child),
    appendChild(parent: ViewNode, child: ViewNode) {
      refuseText(parent.view, [child]);
      parent.kids = [...parent.kids, child];
      return parent;
    },
    completeRoot: (_root: number, set: ViewNode[]) => {
      roots = set;
      drawnViews = undefined;
      for (const look of drawn) look();
    },
    registerEventHandler: (handler: typeof onEvent) => {
      onEvent = handler;
    },
    measure: (_n: ViewNode, done: Function) => done(0, 0, frame.width, frame.height, 0, 0),
    measureInWindow: (_n: ViewNode, done: Function) => done(0, 0, frame.width, frame.height),
    measureLayout: (_n: ViewNode, _to: ViewNode, _fail: Function, done: Function) =>
      done(0, 0, frame.width, frame.height),
    getBoundingClientRect: () => [0, 0, frame.width, frame.height],
    findNodeAtPoint: () => null,
    unstable_getCurrentEventPriority: () => 32,
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    configureNextLayoutAnimation: nothing,
    sendAccessibilityEvent: nothing,
    setNativeProps: nothing,
    dispatchCommand: (n: ViewNode, operation: string, args: unknown[]) =>
      void calls.push({ module: n.view, operation, args }),
    setIsJSResponder: nothing,
  };

  const world: Record<string, any> = {
    console: {
      ...console,
      error: (...parts: any[]) => fault(parts.map((part) => String(part?.stack ?? part)).join(' ')),
      warn: nothing,
      log: nothing,
      info: nothing,
    },
    setTimeout: (run: () => void, wait = 0, ...rest: []) => setTimeout(run, wait / speed, ...rest),
    clearTimeout,
    setInterval: (run: () => void, wait = 0, ...rest: []) => setInterval(run, wait / speed, ...rest),
    clearInterval,
    setImmediate,
    clearImmediate,
    queueMicrotask,
    performance,
    TextEncoder,
    requestAnimationFrame: (run: (time: number) => void) => setTimeout(() => run(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    __turboModuleProxy: module,
    nativeModuleProxy: new Proxy({}, { get: (_t, name) => (typeof name === 'string' ? module(name) : undefined) }),
    RN$Bridgeless: true,
    RN$isRuntimeReady: true,
    RN$registerCallableModule: (name: string, make: () => any) => {
      callable[name] = make;
    },
    nativeRuntimeScheduler: schedulerOf(clock),
    nativePerformanceNow: () => performance.now(),
    nativeFabricUIManager: ui,
    __nativeComponentRegistry__hasComponent: () => true,
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    nativeLoggingHook: (message: string, level: number) => {
      if (level > 2) fault(message);
    },
  };
  const evaluate = engine(world);
  const began = performance.now();
  evaluate();
  const evaluated = performance.now() - began;
  let surface = 0;
  const draw = () =>
    callable.AppRegistry!().runApplication('app', { rootTag: ++surface, initialProps: {}, fabric: true }, 0);
  draw();

  /** A view with all that lie in it, in one list: views lie too deep to join a list for each. */
  const all = (n: ViewNode, found: ViewNode[] = []): ViewNode[] => {
    found.push(n);
    for (const kid of n.kids) all(kid, found);
    return found;
  };
  const views = () => (drawnViews ??= roots.flatMap((root) => all(root)));
  /** The view as it stands on the page now; none once it has gone. */
  const asDrawn = ({ handle }: ViewNode) => views().find((n) => n.handle === handle);
  const textOf = (n: ViewNode) =>
    all(n)
      .map((part) => (part.view === 'RCTRawText' ? part.props.text : ''))
      .join('');
  const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

  /** As on the phone, a view hears its size when that is new. */
  const laidOut = new WeakMap<any, object>();
  const layOut = () => {
    for (const n of views()) {
      if (n.props.onLayout && laidOut.get(n.handle) !== frame) {
        laidOut.set(n.handle, frame);
        onEvent(n.handle, 'topLayout', { layout: frame });
      }
      if (n.view === 'RNCSafeAreaProvider') {
        onEvent(n.handle, 'topInsetsChange', { insets: { top: 0, left: 0, right: 0, bottom: 0 }, frame });
      }
    }
  };
  const settle = async (milliseconds = 150) => {
    for (let round = 0; round < 2; round++) {
      await pause(milliseconds);
      layOut();
    }
    await pause(milliseconds);
  };
  /** The last view to press with this label or text. */
  const control = (label: string | RegExp): ViewNode => {
    const isIt = (text?: string) => (typeof label === 'string' ? text === label : !!text && label.test(text));
    const found = views().findLast(
      (n) =>
        (n.props.onClick !== undefined || n.props.accessible) && (isIt(n.props.accessibilityLabel) || isIt(textOf(n))),
    );
    if (!found) throw new Error(`Nothing to press: ${label}. Shown: ${texts().join(' | ')}`);
    return found;
  };
  const click = (n: ViewNode) => onEvent(n.handle, 'topClick', {});
  const shows = (text: string) => views().some((n) => textOf(n).includes(text) || n.props.placeholder === text);
  const texts = (among = views()) =>
    among.flatMap((n) => (n.view === 'RCTText' || n.view === 'Paragraph' ? [textOf(n)] : []));

  return {
    faults,
    calls,
    store,
    views,
    settle,
    emit,
    texts,
    asked: () => [...asked.keys()].sort(),
    /** Milliseconds that evaluating the script took. */
    evaluated,
    /** Milliseconds from the start of the script until a text stands on the page. */
    firstSight: (text: string) =>
      new Promise<number>((resolve) => {
        let isLaidOut = false;
        const look = () => {
          if (!isLaidOut && views().length) {
            isLaidOut = true;
            setImmediate(layOut);
          }
          if (!shows(text)) return;
          drawn.delete(look);
          resolve(performance.now() - began);
        };
        drawn.add(look);
        look();
      }),
    /** Moves the app's clock on faster: a second of its passes in so many parts of one of ours. */
    hurry(times: number) {
      speed = times;
    },
    /** Waits until a text shows. */
    async see(text: string, seconds = 15) {
      for (const end = performance.now() + seconds * 1000; performance.now() < end;) {
        if (shows(text)) return;
        await settle(50);
      }
      throw new Error(`Never saw ${text}.\nShown: ${texts().join(' | ')}\nFaults: ${faults.join('\n')}`);
    },
    /** What the page on top moves about with, found from its last view upwards. One that closes is still drawn. */
    topPage(): any {
      const seen = new Set<unknown>();
      for (const n of views().toReversed()) {
        for (const fiber of fibersOf(n)) {
          if (seen.has(fiber)) break;
          seen.add(fiber);
          const { navigation, value = navigation } = fiber.memoizedProps ?? {}; // its context, where it can't be drawn
          if (value?.isOpen?.()) return value;
        }
      }
      return undefined;
    },
    /** What the app's pages share. */
    appStore: () =>
      [...fibersOf(views().at(-1)!)].find(({ memoizedProps }) => memoizedProps?.store).memoizedProps.store,
    /** Every route of the stacks that the last view lies in. */
    routes: (): string[] => [
      ...new Set([...fibersOf(views().at(-1)!)].flatMap(({ memoizedProps }) => memoizedProps?.state?.routeNames ?? [])),
    ],
    /** Only the activity has ended: the script lives on and draws into the next one. */
    async nextActivity() {
      world.RN$stopSurface(surface);
      await settle();
      draw();
    },
    control,
    click,
    async press(label: string | RegExp) {
      click(control(label));
      await settle();
    },
    /** A finger that comes down on a view and lifts again, so many points from its corner. */
    async tapAt(view: ViewNode, x: number, y: number, rest?: number) {
      const finger = {
        identifier: 0,
        locationX: x,
        locationY: y,
        pageX: x,
        pageY: y,
        target: 1,
        timestamp: Date.now(),
      };
      onEvent(view.handle, 'topTouchStart', { ...finger, touches: [finger], changedTouches: [finger] });
      onEvent(view.handle, 'topTouchEnd', { ...finger, touches: [], changedTouches: [finger] });
      await settle(rest);
    },
    /** An event of a view that the host itself draws. */
    async send(view: string, event: string, payload: object = {}) {
      onEvent(views().findLast((n) => n.view === view)!.handle, event, payload);
      await settle();
    },
    /**
     * What the last web page says to the app. The phone tells the origin that it comes from, never the whole address, and
     * "null" where the page was given as text.
     */
    async say(message: object) {
      const { newSource } = views().findLast((n) => n.view === 'RNCWebView')!.props;
      const url = newSource.uri ? new URL(newSource.uri).origin : 'null';
      await this.send('RNCWebView', 'topMessage', { data: JSON.stringify(message), url });
    },
    /** Presses a button of the system dialog that was opened last. */
    async answer(button: string) {
      const [config, , onAction] = dialogs.pop() ?? [];
      const key = ['buttonPositive', 'buttonNegative', 'buttonNeutral'].find((name) => config?.[name] === button);
      if (!key) throw new Error(`No dialog with ${button}: ${JSON.stringify(config)}`);
      onAction('buttonClicked', dialogConstants[key as keyof typeof dialogConstants]);
      await settle();
    },
    async type(placeholder: string, text: string) {
      const field = views().findLast((n) => n.props.placeholder === placeholder);
      if (!field) throw new Error(`No field ${placeholder}`);
      onEvent(field.handle, 'topChange', { text, eventCount: 1, target: 1 });
      await settle();
    },
  };
}
