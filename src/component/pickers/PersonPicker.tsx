import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type FlatList } from 'react-native';
import type { Paged } from '../../core/request/paged';
import type { RefreshListHandle } from '../lists/RefreshList';
import type { PickedPerson } from './api';
import { ListPicker } from './ListPicker';
import { SearchField } from './SearchField';

/** What the pages that pick persons are opened with. */
export interface PersonPickerParams {
  selectedPerson?: PickedPerson[];
  /** 0 or less sets no limit. */
  maxCount?: number;
  selectPerson?: (chosen: PickedPerson[]) => void;
}

interface PersonPickerProps extends PersonPickerParams {
  placeholder: string;
  subTitleNumberOfLines?: number;
  /** Those whom a typed text finds. */
  persons: (filter: { text: string }) => Paged<PickedPerson>;
}

/** Persons from a list that is searched while one types. */
export function PersonPicker({
  selectedPerson,
  maxCount,
  selectPerson,
  placeholder,
  subTitleNumberOfLines = 1,
  persons,
}: PersonPickerProps) {
  const list = useRef<RefreshListHandle<PickedPerson>>(null);
  const view = useRef<FlatList<PickedPerson>>(null);
  const [text, setText] = useState('');
  const { late, wait, arrived } = useLateReply();
  const search = (typed: string) => {
    setText(typed);
    wait();
    view.current?.scrollToOffset({ offset: 0, animated: false });
    list.current?.refresh(true);
  };
  return (
    <ListPicker
      {...persons({ text })}
      ref={list}
      viewRef={view}
      title="按人员选"
      selected={selectedPerson}
      maxCount={maxCount}
      onFinish={selectPerson}
      getStandardData={(page) => {
        arrived();
        return page;
      }}
      textOf={({ userName, orgName, avatar }) => ({
        title: userName,
        subTitle: orgName,
        subTitleNumberOfLines,
        avatar: avatar ?? '',
      })}
      style={late && styles.old}
    >
      <SearchField placeholder={placeholder} onChangeText={search} />
    </ListPicker>
  );
}

/** Tells when the rows for a new text keep the user waiting, so that the old ones can step back. */
function useLateReply() {
  const [late, setLate] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const arrived = () => {
    clearTimeout(timer.current);
    setLate(false);
  };
  const wait = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setLate(true), 300);
  };
  useEffect(() => () => clearTimeout(timer.current), []);
  return { late, wait, arrived };
}

const styles = StyleSheet.create({ old: { opacity: 0.4 } });
