/*
 * Lets the user write a summary, attach files or a link, publish it and share it. The outer
 * component makes sure the activity is there before it mounts the form, which copies the stored
 * summary into a draft of its own. Fields and the pages opened from here write to that draft
 * through `change`, and `publish` turns it into the request. Sharing works apart from the draft:
 * it changes the activity in the store.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { TextButton } from '~/component/buttons/TextButton';
import { Chips } from '~/component/fields/Chips';
import { KindChoice } from '~/component/fields/KindChoice';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { TitledInputCell } from '~/component/fields/TitledInputCell';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { ask } from '~/component/popups/ask';
import { SelectCell } from '~/component/rows/SelectCell';
import { sent } from '~/component/sent';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { noteActivity, refreshActivity, useActivity } from '~/container/app/InnerActivity/useActivity';
import { ServerVersion } from '~/core/serverVersion';
import type { PageProps } from '~/navigation/navigation.types';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { themeVars } from '~/theme/theme';
import { activityTypes } from '../../types';
import { publishSummary, shareSummary } from '../api';
import { storedSummary } from '../stored';

const title = '活动总结';

/** Writes and publishes the summary of an activity. */
export default function ActivitySummaryPage(props: PageProps<'ActivitySummaryPage'>) {
  const { id } = props.params;
  const activity = useActivity();
  // In the browser the page may be loaded by itself.
  const { view } = useRecord(() => store.dispatch(loadAsync(activityTypes.REFRESH_ACTIVITY_DETAIL, { id })), {
    known: activity.id ? activity : undefined,
    onFailure() {}, // the task has told
  });
  // The form must not mount earlier: it reads the stored summary once, on its first render, and
  // would stay blank if the activity came afterwards.
  if (view.status === 'success') return <SummaryForm {...props} />;
  // The form brings its own bar with the actions, so a plain one stands here while there is
  // nothing to publish.
  return (
    <>
      <NavBar title={title} />
      <RequestStatusView {...view} />
    </>
  );
}

function SummaryForm({ navigation, params: { id } }: PageProps<'ActivitySummaryPage'>) {
  // Decides whether labels, the choice between files and link, and sharing are offered. Without it
  // only the text can be edited, yet `publish` still sends the labels and files that were stored.
  const v21 = ServerVersion.compatible_2_1_0();
  const activity = useActivity();
  // The initializer runs once. What later reaches the store, such as the refresh after sharing,
  // therefore doesn't overwrite what the user has typed.
  const [summary, setSummary] = useState(() => storedSummary(activity));
  // Set by the first edit and not taken back, even if the old text is typed in again. A ref
  // suffices because nothing drawn depends on it.
  const changed = useRef(false);
  // Merges into the newest draft, not the one of the render that made the callback. The label and
  // file pages keep such a callback while they are open, and an outdated copy would undo other
  // edits.
  const change = (changes: Partial<typeof summary>) => {
    changed.current = true;
    setSummary((before) => ({ ...before, ...changes }));
  };
  const leave = useLeaveQuestion(() => changed.current);

  const publish = async () => {
    // Text of nothing but spaces is refused here, but what is sent further down is the text as
    // typed, not the trimmed one.
    if (!summary.text.trim()) return Toast.fail('请填写内容！', 1);
    const { text, labels, isLink, files } = summary;
    const link = summary.link.trim().replace(/^(?!\w+:\/\/|$)/, 'http://'); // else it would read as a file of the server
    // A link travels as a single file entry with the address as both path and name;
    // `storedSummary` recognises it later by the path of the first file. Files chosen before
    // switching to a link stay in the draft but aren't sent.
    const send = () =>
      publishSummary({
        activityId: id,
        summary: text,
        labelList: labels.map((label) => label.id),
        fileList: isLink ? [{ filePath: link, fileName: link, thumbnails: null }] : files,
      });
    // `leave` runs only after a truthy answer, so a failed publication keeps the form and its
    // draft.
    return (await sent('发布中……', send, '发布成功！', { seconds: 1 })) && leave();
  };

  const share = async () => {
    // The note belongs after the awaited request: a share that fails must not mark the activity.
    // Once `cms` is set in the store, the share button disappears without waiting for the refresh.
    const send = async () => {
      await shareSummary(id);
      noteActivity(id, { cms: true });
    };
    await sent('正在提交...', send, '分享成功');
    // Runs whatever `sent` has answered. It is quiet and catches its own failure, so nothing needs
    // to wait for it.
    void refreshActivity(id, true);
  };
  const askToShare = () =>
    ask('确认分享到资讯？', undefined, [
      { text: '确定', onPress: share },
      { text: '取消', style: 'cancel' },
    ]);

  const editFiles = () =>
    navigation.navigate('ActivitySummaryFilePage', {
      title: '附件',
      editable: true,
      files: summary.files.map(({ filePath, fileName }) => ({ url: filePath, name: fileName })),
      // The attachment page speaks of `url` and `name`, the draft of `filePath` and `fileName`.
      // Thumbnails don't make the trip, so every file in the returned list has null there,
      // including those that had one before.
      filesChanged: (files) =>
        change({ files: files.map(({ url, name }) => ({ filePath: url, fileName: name, thumbnails: null })) }),
    });

  return (
    <View style={styles.page}>
      <NavBar
        title={title}
        rightComponent={
          <View style={styles.actions}>
            {v21 && !activity.cms && <TextButton title="分享" onPress={askToShare} />}
            <TextButton title="发布" onPress={publish} />
          </View>
        }
      />
      <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
        {v21 && (
          <>
            <SelectCell
              title="标签"
              splitHeight={0}
              onPress={() =>
                navigation.navigate('SelectLabel', {
                  selectedLabels: summary.labels,
                  onSelected: (labels) => change({ labels }),
                })
              }
            />
            <Chips entries={summary.labels} />
            <KindChoice
              caption="附件格式"
              labels={['图片', '链接']}
              isSecond={summary.isLink}
              onChange={(isLink) => change({ isLink })}
            />
            {summary.isLink ? (
              <TitledInputCell
                title="链接地址"
                placeholder="请填写链接"
                autoCapitalize="none"
                value={summary.link}
                onChange={(link) => change({ link })}
              />
            ) : (
              <SelectCell
                title="附件"
                splitHeight={1}
                value={summary.files.length ? `共${summary.files.length}个附件` : ''}
                onPress={editFiles}
              />
            )}
          </>
        )}
        <LabeledTextInput
          multiline
          placeholder="最多可输入3000个字符"
          maxLength={3000}
          containerStyle={styles.text}
          style={styles.input}
          value={summary.text}
          onChangeText={(text) => change({ text })}
        />
      </ScrollView>
    </View>
  );
}

/**
 * The text area takes the height that the cells above leave free, but at least 240; where that is
 * too much for the window, the form scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  actions: { flexDirection: 'row', gap: themeVars.space_xl, paddingRight: themeVars.space_xl },
  form: { flexGrow: 1 },
  text: { flex: 1, minHeight: 240 },
  input: { height: '100%' },
});
