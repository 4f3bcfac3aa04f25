import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { RefreshList, type RefreshListHandle } from '~/component/lists/RefreshList';
import { Head } from '~/component/pictures/Head';
import { ListItem } from '~/component/rows/ListItem';
import { Label } from '~/component/text/Label';
import { activityTypes } from '~/container/app/InnerActivity/types';
import type { PageProps } from '~/navigation/navigation.types';
import { useReturn } from '~/navigation/PageContext';
import { loadAsync } from '~/store/actions';
import { store, useStoreState } from '~/store/store';
import { themeText } from '~/theme/theme';
import { leaveRequests, type LeaveRecord } from '../api';
import { leaveTags } from '../states';

/** Who asked for leave from the open activity. */
export default function LeaveList({ navigation }: PageProps<'LeaveList'>) {
  const activityId = useStoreState(({ activityDetail }) => activityDetail.id);
  const list = useRef<RefreshListHandle<LeaveRecord>>(null);
  useReturn(() => {
    list.current?.refresh(true);
    void store.dispatch(loadAsync(activityTypes.REFRESH_ACTIVITY_DETAIL));
  });
  return (
    <RefreshList
      {...leaveRequests({ activityId })}
      ref={list}
      nodataTitle="无请假人员"
      renderItem={({ item: leave }) => (
        <ListItem
          title={leave.userName}
          titleStyle={styles.name}
          titleNumberOfLines={1}
          subTitle={`请假理由：${leave.reason ?? ''}`}
          subTitleStyle={themeText.fact}
          leftComponent={<Head avatar={leave.avatar} />}
          rightComponent={<Label {...leaveTags[leave.status]} />}
          onPress={() => navigation.navigate('Leave', { id: leave.id })}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({ name: { fontWeight: 'bold' } });
