import { useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { SearchHeaderBar } from '../../../../../component/bars/SearchHeaderBar';
import { RefreshList, type RefreshListHandle } from '../../../../../component/lists/RefreshList';
import type { PickedPerson } from '../../../../../component/pickers/api';
import { PickRow } from '../../../../../component/pickers/PickRow';
import { useChoice } from '../../../../../component/pickers/useChoice';
import type { PageProps } from '../../../../../navigation/navigation.types';
import { participants } from '../api';

const rowHeight = 65;

/** Persons, searched while one types; who was chosen stays so through all searches. */
export default function AddPerson({ navigation, params }: PageProps<'AddPerson'>) {
  const { selectedUser, selectUser, activityId, maxCount } = params;
  const { height } = useWindowDimensions();
  const { chosen, toggle } = useChoice(selectedUser, maxCount);
  const list = useRef<RefreshListHandle<PickedPerson>>(null);
  const [text, setText] = useState('');
  const finish = () => {
    selectUser?.([...chosen]);
    navigation.goBack();
  };
  return (
    <>
      <SearchHeaderBar
        onFinish={finish}
        onChangeText={(typed) => {
          setText(typed);
          list.current?.refresh(true);
        }}
      />
      <RefreshList
        {...participants({ text, activityId })}
        ref={list}
        size={Math.ceil(height / rowHeight) + 2}
        renderItem={({ item: person }) => (
          <PickRow
            title={person.userName}
            subTitle={person.orgName}
            avatar={person.avatar ?? ''}
            entry={person}
            picked={chosen.some(({ id }) => id === person.id)}
            onToggle={toggle}
          />
        )}
      />
    </>
  );
}
