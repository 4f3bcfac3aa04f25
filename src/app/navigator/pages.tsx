import { ComingPage } from '~/component/status/ComingPage';
import type { PageProps, RouteEntry, RouteTable } from '~/navigation/navigation.types';
import { getModalPage, getNav } from '~/navigation/registry';
import { titleOr } from '~/navigation/titles';

/** For names that nobody knows, as a newer server may send them. */
const coming: RouteEntry = {
  screen: ({ params }: PageProps<'ComingPage'>) => <ComingPage title={params.title} />,
  navigationOptions: titleOr(''),
};

export type PageKind = 'card' | 'modal';

/** Both stacks, as the areas have filled them. */
export function allPages() {
  const modals = getModalPage();
  const cardTable: RouteTable = { ...getNav(), ComingPage: coming };
  const kindOf = (name: string): PageKind | undefined =>
    name in cardTable ? 'card' : name in modals ? 'modal' : undefined;
  return { cardTable, modalTable: modals, kindOf };
}
