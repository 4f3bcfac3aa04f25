/*
 * Draws one list row about today's open tasks, which leads to DailyTasks when tapped. The count
 * decides between three texts, and a count other than zero also gets a badge on the right.
 */
import { Image, StyleSheet, View } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { shortCount } from '~/component/rows/shortCount';
import { AppText } from '~/component/text/AppText';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';

/**
 * Exported so that a placeholder can be given the same height. The row uses it as a minimum and
 * may still grow.
 */
export const todoHeight = 80;

interface TodoSummaryProps {
  /** Unknown when they could not be loaded. */
  count?: number;
}

/** How much there is still to do today, and the way to it. */
export function TodoSummary({ count }: TodoSummaryProps) {
  const navigation = usePageNavigation();
  // Zero and undefined both give the no-task text here. The subTitle tests for undefined first, so
  // a failed load isn't passed off as a free day.
  const known = count ? `今日还有${count}条任务未处理` : '今日无任务，放松一下';
  return (
    <ListItem
      leftComponent={<Image source={require('~/images/home/todo.png')} style={styles.picture} />}
      title="待办任务"
      subTitle={count === undefined ? '没有加载出来，点击查看' : known}
      subTitleStyle={themeText.fact}
      rightComponent={
        count ? (
          <View style={styles.count}>
            <AppText style={styles.number}>{shortCount(count)}</AppText>
          </View>
        ) : undefined
      }
      showRightArrow
      style={styles.row}
      onPress={() => navigation.navigate('DailyTasks')}
    />
  );
}

/**
 * With minWidth equal to the height and a radius of half of it, one digit sits in a circle and
 * longer text stretches it to a pill.
 */
const styles = StyleSheet.create({
  row: { minHeight: todoHeight },
  picture: { width: 40, height: 40, marginRight: themeVars.space_lg },
  count: {
    minWidth: 22,
    height: 22,
    paddingHorizontal: themeVars.space_xs,
    marginRight: themeVars.space_xs,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: themeVars.color_brand,
  },
  number: { fontSize: themeVars.font_size_base, lineHeight: 22, color: themeVars.color_fill },
});
