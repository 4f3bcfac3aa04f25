/*
 * Lists the categories of an activity with the text and pictures written for each, and submits
 * them together. The data come from the store by way of `useActivity`, while `useRecord` runs the
 * load that fills the store and says whether there is anything to show yet. A tap on a category
 * opens its own page with the values held here. The submit button appears only where the activity
 * allows `operation`.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { BigButton } from '~/component/buttons/BigButton';
import { Touch } from '~/component/buttons/Touch';
import { CachedImage } from '~/component/CachedImages';
import { ask } from '~/component/popups/ask';
import { ListCell } from '~/component/rows/ListCell';
import { sent } from '~/component/sent';
import { EmptyListView } from '~/component/status/EmptyListView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { useActivity } from '~/container/app/InnerActivity/useActivity';
import { getBaseConfig } from '~/core/environment';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { activityTypes } from '../../types';
import { submitSummaries } from '../api';

/** What was written about each category of an activity. */
export default function ActivitySummaryList({ navigation, params: { id } }: PageProps<'ActivitySummaryList'>) {
  // Is an empty object while the store holds nothing for this id, hence the defaults below.
  const activity = useActivity();
  const { summaryList = [], operation = false } = activity;
  // The dispatched load puts its answer into the store, and the list is drawn from there, not from
  // what this promise brings. An activity without an `id` is the empty fallback and must not count
  // as known.
  const { view } = useRecord(() => store.dispatch(loadAsync(activityTypes.REFRESH_ACTIVITY_DETAIL, { id })), {
    known: activity.id ? activity : undefined,
    renewsOnReturn: true,
    onFailure() {}, // the task has told
  });
  const submit = async () => {
    // The page closes only on a truthy answer from `sent`; otherwise it stays open, so the user
    // can submit again.
    if (await sent('正在提交...', () => submitSummaries(id), '提交成功')) navigation.goBack();
  };
  const askToSubmit = () => {
    // A missing or empty `summary` counts as unwritten: of three categories with one blank, the
    // question is put first. With no categories `every` is true, and the submission goes out
    // without a question.
    if (summaryList.every(({ summary }) => summary)) return submit();
    return ask('确认提交', '您还有未填写的活动总结!', [
      { text: '确定', onPress: submit },
      { text: '取消', style: 'cancel' },
    ]);
  };
  if (view.status !== 'success') return <RequestStatusView {...view} />;
  return (
    <ScrollView>
      {summaryList.map(({ name, tagId, summary, summaryFiles }) => {
        // The files may be null or absent; the strip and the category's page both get an array.
        const files = summaryFiles ?? [];
        const edit = () =>
          navigation.navigate('ActivitySummaryByCategory', {
            title: name,
            activityID: id,
            tagId,
            text: summary,
            files,
            editable: operation,
          });
        return (
          <Touch key={tagId} style={styles.category} onPress={edit}>
            <ListCell title={name} showRightArrow showSpliter={false} style={styles.row} />
            {!!summary && (
              <Text style={styles.text} numberOfLines={3}>
                {summary}
              </Text>
            )}
            {!!files.length && (
              <ScrollView horizontal contentContainerStyle={styles.strip}>
                {files.map(({ url }) => (
                  <CachedImage key={url} source={{ uri: getBaseConfig() + url }} style={styles.picture} />
                ))}
              </ScrollView>
            )}
          </Touch>
        );
      })}
      {!summaryList.length && <EmptyListView title="暂无内容" />}
      {!!operation && <BigButton title="提交" onPress={askToSubmit} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  category: { marginBottom: themeVars.space_md, backgroundColor: themeVars.color_fill },
  row: { height: 64 },
  text: {
    // no paddings: a browser would show half a line more there
    marginHorizontal: themeVars.space_xl,
    marginBottom: themeVars.space_lg,
    ...themeText.secondary,
    lineHeight: 22,
  },
  strip: { gap: themeVars.space_md, paddingHorizontal: themeVars.space_xl, paddingBottom: themeVars.space_lg },
  picture: { width: 92, height: 92 },
});
