/*
 * Shows how many compulsory courses a member has and has finished, above a list with the progress
 * in each course. As on the branch pages, loading the list also brings the figures:
 * `memberCourses` passes each reply to `setFigures` and gives the list its page of rows.
 */
import { useState } from 'react';
import { StyleSheet, Text, View, type ListRenderItemInfo } from 'react-native';
import { RefreshList } from '~/component/lists/RefreshList';
import { IconFont } from '~/component/pictures/IconFont';
import { ListItem } from '~/component/rows/ListItem';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { millToString } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { memberCourses, type CourseProgress, type MemberFigures } from '../api';
import { percent } from '../percent';

/**
 * Needs nothing from the page's state and so stands outside the component, which keeps it the same
 * function between renders. A course without a creation time gets an empty subtitle rather than a
 * date made from nothing.
 */
const renderItem = ({ item: { name, number, createdTime } }: ListRenderItemInfo<CourseProgress>) => (
  <ListItem
    title={name}
    subTitle={createdTime ? `创建时间：${millToString(createdTime)}` : ''}
    subTitleStyle={themeText.fact}
    subTitleNumberOfLines={2}
    rightTitle={percent(number)}
    rightTitleStyle={themeText.title}
    style={styles.row}
  />
);

/** How far a member is with each compulsory course. */
export default function UserLearningStatistics({ params: { id } }: PageProps<'UserLearningStatistics'>) {
  // Starts as an empty object, not undefined, because it is destructured on the first render,
  // before there is a reply. Both figures are then undefined and shown as "--".
  const [{ total, finish }, setFigures] = useState<MemberFigures>({});
  return (
    <>
      <SectionTitle title="学习统计" leftComponent={<IconFont name="mine" size={20} color={themeVars.color_brand} />} />
      <View style={styles.figures}>
        <Text style={styles.total}>{`课程总数：${total || '--'}`}</Text>
        <Text style={themeText.secondary}>已完成课程：</Text>
        <Text style={styles.finish}>{finish || '--'}</Text>
      </View>
      <SectionTitle title="必学课程完成情况" />
      <RefreshList {...memberCourses(id, setFigures)} renderItem={renderItem} />
    </>
  );
}

const styles = StyleSheet.create({
  figures: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  total: { ...themeText.fact, flex: 1 },
  finish: { fontSize: themeVars.font_size_figure, fontWeight: 'bold', color: themeVars.color_text_base },
  row: { minHeight: 64 },
});
