/*
 * Shows the activities page by page in the list with a filter that the centres share, one
 * `DQHDItem` for each record.
 */
import { FilteredList } from '~/container/community/centres/components/FilteredList';
import { activities, type DQHDRecord } from '../api';
import { DQHDItem } from '../components/DQHDItem';

/**
 * Kept outside the component, so the list gets the same function at each render.
 */
const renderItem = ({ item }: { item: DQHDRecord }) => <DQHDItem item={item} />;

/** The activities of the service centres. */
export default function DQHD() {
  return <FilteredList rows={activities} isShowArea initialNumToRender={3} renderItem={renderItem} />;
}
