/*
 * Searches service centres by name in a refreshable list and hands the tapped one back to the page
 * that opened it. A submitted text goes into state, from which the list's query is built, and the
 * list is then refreshed through its ref.
 */
import { useRef, useState } from 'react';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { PickRow } from '~/component/pickers/PickRow';
import { SearchField } from '~/component/pickers/SearchField';
import { centres, type ServiceCentre } from '~/container/community/centres/api';
import type { PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';

/** Chooses the service centre that a wish belongs to; a tap on the chosen one takes it back. */
export default function HPServiceListPage({ params: { selectedIssues, onSelected } }: PageProps<'HPServiceListPage'>) {
  const list = useRef<RefreshListHandle<ServiceCentre>>(null);
  const [name, search] = useState('');
  const handBack = useHandBack();
  // The empty object stands for "none chosen": the form that receives it finds no id and asks for
  // a centre again.
  const choose = (centre: ServiceCentre) =>
    handBack(() => onSelected?.(centre.id === selectedIssues?.id ? {} : centre));
  return (
    <>
      <SearchField
        placeholder="搜索..."
        onSubmit={(text) => {
          // Submitting the same text twice changes no state, so the refresh has to be called for
          // itself.
          search(text);
          list.current?.refresh();
        }}
      />
      <RefreshList
        {...centres({ name })}
        ref={list}
        renderItem={({ item }) => (
          <PickRow title={item.name} entry={item} picked={item.id === selectedIssues?.id} onToggle={choose} />
        )}
      />
    </>
  );
}
