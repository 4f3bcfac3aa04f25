/*
 * Lists the people of one volunteer service: `members` turns the service id from the page's
 * parameters into what the shared list needs, and every person becomes a cell with picture, name
 * and organisation.
 */
import { RefreshList } from '~/component/lists/RefreshList';
import { Head } from '~/component/pictures/Head';
import { ListCell } from '~/component/rows/ListCell';
import type { Participant } from '~/container/community/gatherings/api';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText } from '~/theme/theme';
import { members } from '../api';

/**
 * Stands outside the component, so the list gets the same function at each render.
 */
const renderItem = ({ item: { avatar, userName, orgName } }: { item: Participant }) => (
  <ListCell
    leftComponent={<Head avatar={avatar} />}
    title={userName}
    subTitle={orgName}
    subTitleStyle={themeText.fact}
  />
);

/** Everybody who takes part in a service. */
export default function VolunteerServiceMemberList({ params: { id = '' } }: PageProps<'VolunteerServiceMemberList'>) {
  return <RefreshList {...members(id)} renderItem={renderItem} />;
}
