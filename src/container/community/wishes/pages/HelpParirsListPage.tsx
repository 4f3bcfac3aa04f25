import { useRef } from 'react';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import type { PageProps } from '~/navigation/navigation.types';
import { useReturn } from '~/navigation/PageContext';
import { useStoreState } from '~/store/store';
import { ownWishes, type MicroWish } from '../api';
import { MicroWishCard } from '../components/MicroWishCard';

/** The wishes that the user has published, or taken on. */
export default function HelpParirsListPage({ params: { pageType = 'myPublish' } }: PageProps<'HelpParirsListPage'>) {
  const ownId = useStoreState(({ myMes }) => myMes.id ?? '');
  const list = useRef<RefreshListHandle<MicroWish>>(null);
  useReturn(() => list.current?.refresh(true));
  const whose = { myPublish: { publisher: ownId }, myLove: { claimBy: ownId } }[pageType];
  return (
    whose && <RefreshList {...ownWishes(whose)} ref={list} renderItem={({ item }) => <MicroWishCard wish={item} />} />
  );
}
