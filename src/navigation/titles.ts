import type { HeaderOptions, PageNavigation } from './navigation.types';

type Options = (page: { navigation: PageNavigation }) => HeaderOptions;

/** The title that the page was opened with, else this one. */
export const titleOr =
  (title: string): Options =>
  ({ navigation }) => ({ title: navigation.state.params.title || title });

/** This title only when the page was opened without any parameters. */
export const titleOfParams =
  (title: string): Options =>
  ({ navigation }) => {
    const { params } = navigation.state;
    return { title: Object.keys(params).length ? (params.title ?? '') : title };
  };
