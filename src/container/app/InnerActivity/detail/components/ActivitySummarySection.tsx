/*
 * Shows the summary written after an activity with its labels and files, and leads to the page
 * where it is written. Two separate presses exist: the title row goes through write, which checks
 * the right and the progress, while the line about the files goes through open, which anyone who
 * sees it can use. Both draw on the same record from useActivity.
 */
import { Linking, StyleSheet, Text } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { Toast } from '~/component/LGWidget/Toast';
import { IconFont } from '~/component/pictures/IconFont';
import { ListCell } from '~/component/rows/ListCell';
import { SectionCard } from '~/component/rows/SectionCard';
import { look } from '~/container/app/InnerActivity/look';
import { summaryText } from '~/container/app/InnerActivity/summary/stored';
import { currentActivity, useActivity } from '~/container/app/InnerActivity/useActivity';
import { callOnceInInterval } from '~/core/tapGuard';
import { millToDate } from '~/core/timeUtils';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import { ChipRow } from './InfoParts';

/** What was said about the activity afterwards. */
export function ActivitySummarySection() {
  const navigation = usePageNavigation();
  const activity = useActivity();
  const { id = '', operation, progressStatus, summary, summaryEndDate, summaryLabelList } = activity;
  const files = activity.summaryFileList ?? [];
  const over = progressStatus === 3;
  // The row can be pressed by everyone, so the refusal happens here with a message. For the rest,
  // currentActivity is awaited first and the page opens only if it yields something.
  const write = async () => {
    if (!operation || !over) Toast.info('活动结束后由发起人填写！');
    else if (await currentActivity(id)) navigation.navigate('ActivitySummaryPage', { id });
  };
  const first = files[0]?.filePath ?? '';
  const isLink = /^https?:\/\//i.test(first);
  const open = () => {
    // The rejection of openURL is caught here, so an address that the phone cannot open ends in a
    // message instead of an unhandled rejection.
    if (isLink) return callOnceInInterval(() => Linking.openURL(first).catch(() => Toast.fail('链接无法打开')));
    return navigation.navigate('ActivitySummaryFilePage', {
      title: '附件',
      editable: false,
      files: files.map(({ filePath, fileName }) => ({ url: filePath, name: fileName })),
    });
  };
  // The pencil appears for holders of operation even before the end, then in grey; it only hints
  // at the state, as write does the actual check.
  const icon = !!operation && (
    <IconFont name="xiugai" size={18} color={over ? themeVars.color_brand : themeVars.color_text_light_grey} />
  );
  return (
    <>
      <ListCell
        title={summaryEndDate ? `活动总结(截止时间:${millToDate(summaryEndDate)})` : '活动总结'}
        rightComponent={icon}
        showSpliter={false}
        style={styles.title}
        onPress={write}
      />
      <SectionCard style={styles.content}>
        <ChipRow colour={look.label} names={(summaryLabelList ?? []).map(({ labelName }) => labelName)} />
        {!!summary && <Text style={styles.text}>{summaryText(summary)}</Text>}
        {!over && <Text style={styles.note}>活动结束后由发起人填写</Text>}
        {!!files.length && (
          <Touch style={styles.files} onPress={open}>
            <Text style={styles.link}>{`活动总结包含${files.length}个${isLink ? '链接' : '附件'}，点击查看 >`}</Text>
          </Touch>
        )}
      </SectionCard>
    </>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: themeVars.space_md },
  content: { gap: themeVars.space_lg },
  text: { ...themeText.body, lineHeight: 22 },
  note: { ...themeText.secondary, textAlign: 'center' },
  files: { alignSelf: 'flex-end' },
  link: { fontSize: themeVars.font_size_base, color: themeVars.color_brand },
});
