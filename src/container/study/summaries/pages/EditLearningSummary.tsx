/*
 * Shows one summary as a form, with the actions its status allows. useSummary holds the form, the
 * status and the state of loading; the page hands its change function to the fields and calls
 * submit with the status the user wants. Once the status is release, the fields get no onChange,
 * the two save buttons give way to one for the portrait, and the header gains a share button.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { IconButton } from '~/component/buttons/IconButton';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import type { PageProps } from '~/navigation/navigation.types';
import { themeVars } from '~/theme/theme';
import { summaryStatus } from '../api';
import { SummaryFields } from '../components/SummaryFields';
import { useSummary } from '../useSummary';

export { summaryStatus };

/** A learning summary in plain text: written as a draft, read-only once it is published. */
export default function EditLearningSummary(page: PageProps<'EditLearningSummary'>) {
  const { navigation } = page;
  const { id, form, change, status, isFormatted, view, submit } = useSummary(page);
  const isPublished = status === summaryStatus.release;
  const { theme } = form;
  // The header is drawn outside this component, so its button has to be set again whenever
  // something it uses changes. Without id and theme among the dependencies, it would share the id
  // and title of an earlier render.
  useEffect(() => {
    const share = () =>
      navigation.navigate('PublishTimeLine', { type: 'XXZJ', data: { title: theme, source: id, image: '' } });
    // For a draft this is false, which draws nothing.
    navigation.setOptions({ headerRight: isPublished && <IconButton icon="fenxiang" label="分享" onPress={share} /> });
  }, [navigation, isPublished, id, theme]);

  return (
    <RequestStatusView {...view}>
      <ScrollView style={styles.page} keyboardShouldPersistTaps="handled">
        <SummaryFields form={form} onChange={isPublished ? undefined : change} isFormatted={isFormatted} />
      </ScrollView>
      <View style={styles.foot}>
        {isPublished ? (
          <PrimaryButton
            title="查看画像"
            style={styles.button}
            onPress={() => navigation.navigate('LearningSummaryPortrait', { id })}
          />
        ) : (
          <>
            <PrimaryButton hollow title="存为草稿" style={styles.button} onPress={() => submit(summaryStatus.draft)} />
            <PrimaryButton title="发布" style={styles.button} onPress={() => submit(summaryStatus.release)} />
          </>
        )}
      </View>
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  foot: {
    flexDirection: 'row',
    gap: themeVars.space_lg,
    padding: themeVars.space_lg,
    backgroundColor: themeVars.color_fill,
  },
  button: { flex: 1 },
});
