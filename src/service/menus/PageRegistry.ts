import { Toast } from '~/component/LGWidget/Toast';
import { Window } from '~/component/LGWidget/Window';
import type { Params } from '~/navigation/navigation.types';
import type { RouteStep } from '~/navigation/routes';
import { store } from '~/store/store';
import { pageTable, type PageEntry } from './pageTable';

export type { PageEntry } from './pageTable';
export { TodoCode, TopicActivityCode, TopicCode } from './topicCodes';

/** Turns the code of a notice or to-do into the page to open. */
export const PageRegistry = {
  getPageByPath: (code: string): PageEntry | undefined => pageTable.find((page) => page.paths.includes(code)),
  getPagesByPath: (code: string): PageEntry[] => pageTable.filter((page) => page.paths.includes(code)),

  /** Opens the page above the home page alone, or on top of what is open. Fails before any page was shown. */
  jumpForDetail({ link }: Pick<PageEntry, 'link'>, params: Params = {}, reset = true): void {
    const { nav } = store.getState();
    if (!('navigate' in nav)) throw new Error('No page is shown yet');
    Toast.leave();
    Window.leavePage();
    if (reset) nav.reset([{ name: 'Home' }, { name: link, params } as RouteStep]);
    else nav.navigate(link, { ...params });
  },
};
