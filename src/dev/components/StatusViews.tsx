/*
 * Shows the views for loading, failure, emptiness and success next to each other, without a
 * request behind them. Each status is written directly as a prop and nothing here keeps state, so
 * the loading samples go on loading and a retry changes nothing but raises a toast.
 */
import { StyleSheet, Text } from 'react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { SimpleFlatList } from '~/component/lists/SimpleFlatList';
import { ListCell } from '~/component/rows/ListCell';
import { FailedParts } from '~/component/status/FailedParts';
import { LoadFailedView } from '~/component/status/LoadFailedView';
import { LoadFailView } from '~/component/status/LoadFailView';
import { LoadingView } from '~/component/status/LoadingView';
import { NoContentView } from '~/component/status/NoContentView';
import { NoDataView } from '~/component/status/NoDataView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { StatusView } from '~/component/status/StatusView';
import { themeVars } from '~/theme/theme';
import { Example } from '../Example';

/**
 * Shared by the reload handlers and by the upload button of NoContentView, so that button says 重试
 * as well.
 */
const retry = () => Toast.info('重试');
/**
 * A long reason from a server, for the failure that offers no reload.
 */
const long = '服务器拒绝了这次请求：您所在的支部尚未开通该功能，请联系上级党组织管理员后再试';

/**
 * The two success samples differ in content: RequestStatusView gets a child to show, StatusView
 * gets neither children nor data. FailedParts takes a list in which each part brings its own
 * status and load function; here it holds a single failed one. The second SimpleFlatList has an
 * empty array, so it has only its ListEmptyComponent to show.
 */
export default function StatusViews() {
  return (
    <>
      <Example title="RequestStatusView loading" style={styles.small}>
        <RequestStatusView status="loading" loadingTitle="正在准备" />
      </Example>
      <Example title="RequestStatusView fail" style={styles.small}>
        <RequestStatusView status="fail" onReload={retry} />
      </Example>
      <Example title="RequestStatusView failWithoutReload" style={styles.small}>
        <RequestStatusView status="failWithoutReload" failWithoutReloadTitle={long} />
      </Example>
      <Example title="RequestStatusView success" style={styles.small}>
        <RequestStatusView status="success">
          <Text>内容</Text>
        </RequestStatusView>
      </Example>
      <Example title="StatusView success, no data" style={styles.large}>
        <StatusView status="success" />
      </Example>
      <Example title="LoadingView" style={styles.small}>
        <LoadingView />
      </Example>
      <Example title="LoadFailedView" style={styles.large}>
        <LoadFailedView onErrorLoad={retry} />
      </Example>
      <Example title="LoadFailView" style={styles.small}>
        <LoadFailView onPress={retry} />
      </Example>
      <Example title="LoadFailView isLoading" style={styles.small}>
        <LoadFailView isLoading />
      </Example>
      <Example title="FailedParts" style={styles.strip}>
        <FailedParts parts={[{ status: 'fail', load: retry }]} />
      </Example>
      <Example title="NoContentView, all texts" style={styles.large}>
        <NoContentView
          title="还没有照片"
          subTitle="活动结束后，参加人员可以在这里上传现场照片，供支部成员一起浏览"
          clickTitle="上传照片"
          imageSource={require('~/images/NoDataIcon/nodata_album_icon.png')}
          onPress={retry}
        />
      </Example>
      <Example title="SimpleFlatList: complete, without rows" style={styles.large}>
        <SimpleFlatList data={['第一行', '第二行']} renderItem={({ item }) => <ListCell title={item} />} />
        <SimpleFlatList data={[]} ListEmptyComponent={<NoDataView />} />
      </Example>
      <Example title="NoDataView" style={styles.strip}>
        <NoDataView />
      </Example>
    </>
  );
}

/**
 * Spreading copies this object, so the heights added to `small` and `large` don't reach `strip`,
 * which uses it as it is and takes its height from its content.
 */
const frame = { backgroundColor: themeVars.color_fill } as const;

/**
 * The fixed heights give a view with flex: 1 something to fill; in a frame sized by its content it
 * would have no room to claim.
 */
const styles = StyleSheet.create({
  strip: frame,
  small: { ...frame, height: 160 },
  large: { ...frame, height: 440 },
});
