/*
 * Lets the user search for a member by name, pick one row and hand that person to the caller's
 * onSelected. The pick stays in local state until the search bar reports that the user has
 * finished.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchHeaderBar } from '~/component/bars/SearchHeaderBar';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { PickRow } from '~/component/pickers/PickRow';
import type { PageProps } from '~/navigation/navigation.types';
import { useHandBack } from '~/navigation/useHandBack';
import { themeVars } from '~/theme/theme';
import { substitutePersons, type SubstitutePerson } from '../api';

/** Chooses the member for whom one pays. */
export default function SelectSubstitutePerson({ params }: PageProps<'SelectSubstitutePerson'>) {
  const handBack = useHandBack();
  const list = useRef<RefreshListHandle<SubstitutePerson>>(null);
  const [name, setName] = useState('');
  // Undefined until a row is picked, and finishing then calls no onSelected. The whole person is
  // kept, not just his id, so he can still be handed over when a later search doesn't list him.
  const [chosen, choose] = useState<SubstitutePerson>();
  // Gets the raw text on each change and the trimmed text on submitting; a submitted text of
  // blanks doesn't get here.
  const search = (text: string) => {
    setName(text);
    list.current?.refresh(true);
  };
  return (
    <View style={styles.page}>
      <SearchHeaderBar
        leftTitle="取消"
        placeholderTitle="请输入党员姓名"
        onChangeText={search}
        onSubmitEditing={({ nativeEvent: { text } }) => text.trim() && search(text.trim())}
        onFinish={() => handBack(() => chosen && params.onSelected?.(chosen))}
      />
      <RefreshList
        {...substitutePersons({ name })}
        ref={list}
        renderItem={({ item: person }) => (
          <PickRow
            entry={person}
            title={person.userName}
            subTitle={person.orgName}
            avatar={person.avatar ?? ''}
            picked={person.userId === chosen?.userId}
            onToggle={choose}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
