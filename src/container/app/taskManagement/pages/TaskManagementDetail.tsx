import { useEffect } from 'react';
import { View } from 'react-native';
import { ServerVersion } from '~/core/serverVersion';
import type { PageProps } from '~/navigation/navigation.types';

/** Gives its place to the task page of the server's generation, with all that it was opened with. */
export default function TaskManagementDetail({ navigation, params }: PageProps<'TaskManagementDetail'>) {
  useEffect(() => {
    const isNew = ServerVersion.compatible_2_0_0();
    navigation.replace(isNew ? 'V20TaskManagementDetail' : 'OldTaskManagementDetail', { ...params });
  }, [navigation, params]);
  return <View style={{ flex: 1 }} />;
}
