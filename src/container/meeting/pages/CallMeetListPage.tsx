import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '~/component/buttons/IconButton';
import { Touch } from '~/component/buttons/Touch';
import { RefreshList } from '~/component/lists/RefreshList';
import { IconFont } from '~/component/pictures/IconFont';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { ownMeetings } from '../api';
import { MeetingRow } from '../components/MeetingRow';

/** The user's video meetings. */
export default function CallMeetListPage({ navigation }: PageProps<'CallMeetListPage'>) {
  useEffect(() => {
    navigation.setOptions({
      headerRight: <IconButton icon="plus" label="创建会议" onPress={() => navigation.navigate('CallMeetAddPage')} />,
    });
  }, [navigation]);
  return (
    <View style={styles.page}>
      <RefreshList {...ownMeetings()} renewsOnReturn renderItem={({ item }) => <MeetingRow item={item} />} />
      <Touch
        accessibilityLabel="加入会议"
        style={styles.call}
        onPress={() => navigation.navigate('CallMeetOperationPage')}
      >
        <IconFont name="call" color={themeVars.color_fill} />
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  call: {
    position: 'absolute',
    right: 20,
    bottom: 20,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: themeVars.color_brand,
    boxShadow: themeVars.shadow,
  },
});
