/*
 * Lists problems in one of two guises, chosen by a single flag: all that were found, with a button
 * to add one, or those being put right, with a progress bar and no button. The flag goes into the
 * request as well as into the look of the rows. A row and the button lead to the same page, and
 * only the row passes an id.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { TabLabelProps } from '~/component/bars/Tab';
import { ListItem } from '~/component/rows/ListItem';
import { Label } from '~/component/text/Label';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import { troubles } from '../api';
import { troubleState } from '../states';
import { AddableListPage } from './AddableListPage';

/**
 * Only the bar is held between 0 and 100, since its width is a share of the track; the text shows
 * the number as it came. A share of 130 fills the track and reads 130%.
 */
const Progress = ({ share }: { share: number }) => (
  <View style={styles.progress}>
    <View style={styles.track}>
      <View style={[styles.bar, { width: `${Math.min(100, Math.max(0, share))}%` }]} />
    </View>
    <Text style={themeText.fact}>{`完成进度${share}%`}</Text>
  </View>
);

interface ExamineProblemsProps extends Partial<TabLabelProps> {
  /** Those that are being put right, with how far that is. */
  rectification?: boolean;
}

/** Problems that members have found. */
export function ExamineProblems({ rectification = false }: ExamineProblemsProps) {
  // The button is removed by a function that answers undefined. Passing undefined itself does the
  // opposite: the list page then falls back on its default and draws the button.
  const navigation = usePageNavigation();
  return (
    <AddableListPage
      {...troubles({ onlyRectify: rectification })}
      add={() => navigation.navigate('ExamineProblemsDetail', { title: '新增检视问题' })}
      renderAddBtn={rectification ? () => undefined : undefined}
      renderListItem={({ item: { id, title, progress, state, sourceLabel = '' } }) => (
        <ListItem
          title={title}
          titleStyle={styles.title}
          centerComponent={rectification && <Progress share={progress ?? 0} />}
          bottomComponent={
            <View style={styles.foot}>
              <Label state={troubleState(state)} style={styles.tag} />
              <Text style={themeText.fact} numberOfLines={1}>
                {sourceLabel}
              </Text>
            </View>
          }
          onPress={() => navigation.navigate('ExamineProblemsDetail', { id, title: '检视问题' })}
        />
      )}
    />
  );
}

/**
 * The bar has square corners of its own; the track's hidden overflow clips it to the rounded ends.
 */
const styles = StyleSheet.create({
  title: { fontWeight: 'bold' },
  foot: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md, marginTop: themeVars.space_sm },
  tag: { flexShrink: 0 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md, marginTop: themeVars.space_sm },
  track: { flex: 1, height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: themeVars.color_line },
  bar: { height: 4, backgroundColor: themeVars.color_brand },
});
