import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '~/component/buttons/IconButton';
import { Touch } from '~/component/buttons/Touch';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { IconFont } from '~/component/pictures/IconFont';
import type { PageProps } from '~/navigation/navigation.types';
import { useReturn } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';
import { ownMeetings, type DialRecord } from '../api';
import { MeetingRow } from '../components/MeetingRow';

/** The user's video meetings. */
export default function CallMeetListPage({ navigation }: PageProps<'CallMeetListPage'>) {
  const list = useRef<RefreshListHandle<DialRecord>>(null);
  useReturn(() => list.current?.refresh(true));
  useEffect(() => {
    navigation.setOptions({
      headerRight: <IconButton icon="plus" label="创建会议" onPress={() => navigation.navigate('CallMeetAddPage')} />,
    });
  }, [navigation]);
  return (
    <View style={styles.page}>
      <RefreshList {...ownMeetings()} ref={list} renderItem={({ item }) => <MeetingRow item={item} />} />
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
