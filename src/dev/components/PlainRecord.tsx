/*
 * Shows one record that useRecord reads, along with the status view and the two buttons that read
 * it again. The request is imitated here with a delay and a counter, so that both success and
 * failure can be met by pressing repeatedly.
 */
import { StyleSheet, View } from 'react-native';
import { ActionBar } from '~/component/buttons/ActionBar';
import { ListItemRow } from '~/component/rows/ListItemRow';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';

/**
 * Kept outside the component, so it goes on counting when the page is closed and opened again:
 * after three reads, the next visit starts with the fourth, which fails.
 */
let asked = 0;

/** Every second answer fails. */
async function getVisit() {
  await new Promise((resolve) => setTimeout(resolve, 800));
  asked += 1;
  if (asked % 2 === 0) throw new Error('加载失败，请重试');
  return { title: '入户走访', userName: '林晓雨', times: asked };
}

/** A page about one thing, written as any would be. */
export default function PlainRecord() {
  // The rows below are created at every render, even before there is a record, hence the optional
  // chaining.
  const { record, view, load } = useRecord(getVisit);
  return (
    <View style={styles.page}>
      <RequestStatusView {...view}>
        <View style={styles.page}>
          <ListItemRow title="走访类型" rightTitle={record?.title} splitHeight={1} />
          <ListItemRow title="走访对象" rightTitle={record?.userName} splitHeight={1} />
          <ListItemRow title="读取次数" rightTitle={String(record?.times)} />
        </View>
      </RequestStatusView>
      <ActionBar
        actions={[
          { title: '重新读取', hollow: true, onPress: () => load() },
          { title: '就地重读', onPress: () => load(true) },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
