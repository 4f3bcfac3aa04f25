/*
 * Lists the user's own meetings and leads on to two other pages: the plus in the header arranges a
 * meeting, the floating button joins one by its number.
 */
import { useEffect } from 'react';
import { IconButton } from '~/component/buttons/IconButton';
import { RefreshList } from '~/component/lists/RefreshList';
import { isAfterSending } from '~/core/tapGuard';
import type { PageProps } from '~/navigation/navigation.types';
import { ownMeetings } from '../api';
import { MeetingRow } from '../components/MeetingRow';

/** The user's video meetings. */
export default function CallMeetListPage({ navigation }: PageProps<'CallMeetListPage'>) {
  // The header belongs to the navigator, so its button is set from an effect and not drawn below.
  // While `isAfterSending` answers true, a press does nothing.
  useEffect(() => {
    navigation.setOptions({
      headerRight: (
        <IconButton
          icon="plus"
          label="创建会议"
          onPress={() => isAfterSending() || navigation.navigate('CallMeetAddPage')}
        />
      ),
    });
  }, [navigation]);
  return (
    <RefreshList
      {...ownMeetings()}
      renewsOnReturn
      renderItem={({ item }) => <MeetingRow item={item} />}
      floating={{
        icon: 'call',
        label: '加入会议',
        right: 20,
        bottom: 20,
        onPress: () => navigation.navigate('CallMeetOperationPage'),
      }}
    />
  );
}
