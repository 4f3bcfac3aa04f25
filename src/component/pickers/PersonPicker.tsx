import { useRef, useState } from 'react';
import type { Paged } from '~/core/request/paged';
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
  const [text, setText] = useState('');
  const search = (typed: string) => {
    setText(typed);
    list.current?.refresh(true);
  };
  return (
    <ListPicker
      {...persons({ text })}
      ref={list}
      title="按人员选"
      selected={selectedPerson}
      maxCount={maxCount}
      onFinish={selectPerson}
      textOf={({ userName, orgName, avatar }) => ({
        title: userName,
        subTitle: orgName,
        subTitleNumberOfLines,
        avatar: avatar ?? '',
      })}
    >
      <SearchField placeholder={placeholder} onChangeText={search} />
    </ListPicker>
  );
}
