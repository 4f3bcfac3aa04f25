/*
 * Lists either the wishes the user has published or those the user has claimed, as the page type
 * says.
 */
import { RefreshList } from '~/component/lists/RefreshList';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { ownWishes } from '../api';
import { MicroWishCard } from '../components/MicroWishCard';

/** The wishes that the user has published, or taken on. */
export default function HelpParirsListPage({ params: { pageType = 'myPublish' } }: PageProps<'HelpParirsListPage'>) {
  const ownId = useStoreState(({ myMes }) => myMes.id ?? '');
  // The page type picks the field that is matched with the user's id: "myLove" gives claimBy. A
  // type without an entry gives undefined, and no list is drawn.
  const whose = { myPublish: { publisher: ownId }, myLove: { claimBy: ownId } }[pageType];
  return (
    whose && (
      <RefreshList renewsOnReturn {...ownWishes(whose)} renderItem={({ item }) => <MicroWishCard wish={item} />} />
    )
  );
}
