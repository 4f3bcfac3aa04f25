/**
 * Every page by its route name, with what it is opened with. An area adds its own in its `index.ts`:
 * `declare module '~/navigation/routes' { interface Routes { DuesRecord: { id: string } } }`.
 */
export interface Routes {
  /** The first page of all. */
  Home: NoParams;
  /** In place of a page that this version doesn't know, whatever that one is opened with. */
  ComingPage: any;
}
export type RouteName = keyof Routes;

/** For a page that is opened without anything, or with a title alone. */
export interface NoParams {
  title?: string;
}

/** A page to open: `{ name: 'News', params: { id } }`. */
export type RouteStep = { [Name in RouteName]: { name: Name; params?: Routes[Name] } }[RouteName];
