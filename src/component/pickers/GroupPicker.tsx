import type { PageQuery } from '../lists/RefreshList';
import type { PageCall, PickedGroup } from './api';
import { ListPicker } from './ListPicker';

/** What the pages that pick groups are opened with. */
export interface GroupPickerParams {
  selectedGroup?: PickedGroup[];
  selectGroup?: (chosen: PickedGroup[]) => void;
}

interface GroupPickerProps extends GroupPickerParams {
  title: string;
  getPage: (page: PageQuery) => PageCall;
}

/** Groups of a kind, which the server sends all at once. */
export const GroupPicker = ({ title, selectedGroup, selectGroup, getPage }: GroupPickerProps) => (
  <ListPicker
    title={title}
    selected={selectedGroup}
    onFinish={selectGroup}
    getRequestParam={({ query }) => getPage(query)}
    getStandardData={(groups: PickedGroup[] | null) => ({ records: groups ?? [] })}
    getIsLoadAll={() => true}
    textOf={({ name }) => ({ title: name })}
  />
);
