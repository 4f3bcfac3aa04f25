/*
 * Lets the user search people and pick one or several, then returns the choice through `onChange`
 * from the navigation parameters. `useChoice` holds the selection apart from the list, so a new
 * search does not touch it. Nothing reaches the caller before the right button of the bar is
 * pressed.
 */
import { useRef, useState } from 'react';
import { NavBar } from '~/component/bars/NavBar';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import type { PickedPerson } from '~/component/pickers/api';
import { PickRow } from '~/component/pickers/PickRow';
import { SearchField } from '~/component/pickers/SearchField';
import { useChoice } from '~/component/pickers/useChoice';
import type { PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';
import { allUsers } from '../api';

/** Members of all organisations: one, or several. */
export default function SelectPeoplePage({ params }: PageProps<'SelectPeoplePage'>) {
  const { onChange, selectMode, selectedUser } = params;
  const { chosen, toggle, choose } = useChoice(selectedUser);
  const list = useRef<RefreshListHandle<PickedPerson>>(null);
  const [text, setText] = useState('');
  // Setting the text changes the query given to `allUsers`; the list is asked to refresh as well.
  const search = (typed: string) => {
    setText(typed);
    list.current?.refresh(true);
  };
  const pick = (person: PickedPerson) => {
    // Picking somebody from a search result ends the search, so the list goes back to everybody.
    if (text) search('');
    if (selectMode === 'single') choose(person);
    else toggle(person);
  };
  const handBack = useHandBack();
  // The caller gets a copy of the selection, always as an array, in single mode too.
  const finish = () => onChange && handBack(() => onChange([...chosen]));
  // Rows are marked by comparing ids, because a reloaded list brings new objects for the same
  // people.
  return (
    <>
      <NavBar title="选择人员" leftTitle="取消" rightTitle="完成" rightOnPress={finish} />
      <SearchField placeholder="搜索人员" onSubmit={search} />
      <RefreshList
        {...allUsers({ text })}
        ref={list}
        renderItem={({ item: person }) => (
          <PickRow
            title={person.userName}
            subTitle={person.orgName}
            avatar={person.avatar ?? ''}
            entry={person}
            picked={chosen.some(({ id }) => id === person.id)}
            onToggle={pick}
          />
        )}
      />
    </>
  );
}
