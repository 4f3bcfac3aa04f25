import type { Paged } from '~/core/request/paged';
import type { PickedGroup } from './api';
import { ListPicker } from './ListPicker';

/** What the pages that pick groups are opened with. */
export interface GroupPickerParams {
  selectedGroup?: PickedGroup[];
  selectGroup?: (chosen: PickedGroup[]) => void;
}

interface GroupPickerProps extends GroupPickerParams {
  title: string;
  groups: Paged<PickedGroup>;
}

/** Groups of a kind, which the server sends all at once. */
export const GroupPicker = ({ title, selectedGroup, selectGroup, groups }: GroupPickerProps) => (
  <ListPicker
    {...groups}
    title={title}
    selected={selectedGroup}
    onFinish={selectGroup}
    textOf={({ name }) => ({ title: name })}
  />
);
