import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type FlatList } from 'react-native';
import type { PageQuery, RefreshListHandle } from '../lists/RefreshList';
import type { PageCall, PickedPerson } from './api';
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
  getPage: (page: PageQuery, text: string) => PageCall;
}

/** Persons from a list that is searched while one types. */
export function PersonPicker({
  selectedPerson,
  maxCount,
  selectPerson,
  placeholder,
  subTitleNumberOfLines = 1,
  getPage,
}: PersonPickerProps) {
  const list = useRef<RefreshListHandle<PickedPerson>>(null);
  const view = useRef<FlatList<PickedPerson>>(null);
  // The list asks at once, before the next drawing could hand it the new text.
  const text = useRef('');
  const { late, wait, arrived } = useLateReply();
  const search = (typed: string) => {
    text.current = typed;
    wait();
    view.current?.scrollToOffset({ offset: 0, animated: false });
    list.current?.refresh(true);
  };
  return (
    <ListPicker
      ref={list}
      viewRef={view}
      title="按人员选"
      selected={selectedPerson}
      maxCount={maxCount}
      onFinish={selectPerson}
      getRequestParam={({ query }) => getPage(query, text.current)}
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
