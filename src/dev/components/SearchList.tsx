/*
 * Searches people by name and lists what is found. useListSearch ties the two parts together: one
 * set of its props goes to the search field, another to the list, and its text becomes the
 * parameter of the request.
 */
import { RefreshList } from '~/component/lists/RefreshList';
import { foundUsers, type PickedPerson } from '~/component/pickers/api';
import { SearchField } from '~/component/pickers/SearchField';
import { useListSearch } from '~/component/pickers/useListSearch';
import { Head } from '~/component/pictures/Head';
import { ListItem } from '~/component/rows/ListItem';

/** A list that is searched at the keyboard's own key. */
export default function SearchList() {
  const { text, field, list } = useListSearch<PickedPerson>();
  // `list` is spread after the request's props, so where both hold the same prop, the one from the
  // hook counts.
  return (
    <>
      <SearchField placeholder="搜索人员" {...field} />
      <RefreshList
        {...foundUsers({ text })}
        {...list}
        renderItem={({ item: { userName, orgName, avatar } }) => (
          <ListItem title={userName} subTitle={orgName} leftComponent={<Head avatar={avatar} />} />
        )}
      />
    </>
  );
}
