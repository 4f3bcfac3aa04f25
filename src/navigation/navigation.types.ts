import type { ComponentType, ReactNode } from 'react';
import type { RouteName, Routes, RouteStep } from './routes';

export type Params = Record<string, any>;

export interface HeaderOptions {
  title?: string;
  /** null hides the bar; the page then draws its own. */
  header?: null;
  headerLeft?: ReactNode | (() => ReactNode);
  headerRight?: ReactNode | (() => ReactNode);
  /** Whether a swipe from the edge goes back. */
  gesturesEnabled?: boolean;
  path?: string;
}

/**
 * What a page moves about with. It belongs to that page: `goBack`, `pop` and `replace` concern it and no other, and once
 * it has gone, nothing happens any more, however late an answer comes.
 */
export interface PageNavigation<P extends Params = Params> {
  /** The page's own place: `index` counts from the bottom of its stack. */
  readonly state: { routeName: string; key: string; params: P; index: number };
  /**
   * Opens a page of either stack on top. Card pages drop a second call within 500 ms, modal pages one that comes while
   * another page lies over them; they then answer false.
   */
  navigate<Name extends RouteName>(name: Name, params?: Routes[Name]): boolean;
  push<Name extends RouteName>(name: Name, params?: Routes[Name]): void;
  /** Opens a page in place of this one. */
  replace<Name extends RouteName>(name: Name, params?: Routes[Name]): void;
  goBack(): void;
  /** Closes the page, and so many altogether with those below it. */
  pop(count?: number): void;
  /** Closes the page with this key (`state.key`) and all above it. */
  closeFrom(key: string): void;
  setParams(params: Partial<P>): void;
  /** Leaves exactly these pages in the card stack, the last one shown. */
  reset(pages: RouteStep[]): void;
  dispatch(action: any): void;
  /** Header options that depend on what the page holds; those that its route fixes stay. */
  setOptions(options: HeaderOptions): void;
  /** Whether the page is still there, be it below others. */
  isOpen(): boolean;
  isFocused(): boolean;
  addListener(event: 'focus' | 'blur' | 'beforeRemove' | 'transitionEnd', listener: (event: any) => void): () => void;
}

/** `PageProps<'News'>`: what the page of a route receives. */
export interface PageProps<Name extends RouteName = RouteName> {
  navigation: PageNavigation<Routes[Name]>;
  params: Routes[Name];
  /** Set for tab pages: they draw their own top bar, with this title. */
  showNav?: boolean;
  navTitle?: string;
}

export type PageOptions = HeaderOptions | ((page: { navigation: PageNavigation<any> }) => HeaderOptions);

export type Page = ComponentType<any> & { navigationOptions?: PageOptions };

export interface RouteEntry {
  screen: Page;
  /** Laid over the options that the page itself declares. */
  navigationOptions?: PageOptions;
  /** Brings a ground of its own. */
  fullScreen?: boolean;
}
export type RouteTable = Record<string, RouteEntry>;

declare module '../store/state' {
  interface RootState {
    /** The card page that is shown; empty before the first one. */
    nav: PageNavigation | Record<string, never>;
  }
}
