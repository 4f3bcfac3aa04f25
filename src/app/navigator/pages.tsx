import { ComingPage } from '../../component/status/ComingPage';
import { comingPages } from '../../navigation/comingPages';
import type { PageProps, RouteEntry, RouteTable } from '../../navigation/navigation.types';
import { getModalPage, getNav } from '../../navigation/registry';
import { titleOr } from '../../navigation/titles';

/** A page that is still to come. */
const coming = (title: string): RouteEntry => ({
  screen: ({ params }: PageProps) => <ComingPage title={params.title || title} />,
  navigationOptions: titleOr(title),
});

export type PageKind = 'card' | 'modal';

/** Both stacks, as the areas have filled them. A registered page wins over one to come, whichever stack it is in. */
export function allPages() {
  const cards = getNav();
  const modals = getModalPage();
  const missing = Object.entries(comingPages).filter(([name]) => !(name in cards) && !(name in modals));
  const cardTable: RouteTable = {
    ...cards,
    ...Object.fromEntries(missing.map(([name, title]) => [name, coming(title)])),
    /** For names that nobody knows, as a newer server may send them. */
    ComingPage: coming(''),
  };
  const kindOf = (name: string): PageKind | undefined =>
    name in cardTable ? 'card' : name in modals ? 'modal' : undefined;
  return { cardTable, modalTable: modals, kindOf };
}
