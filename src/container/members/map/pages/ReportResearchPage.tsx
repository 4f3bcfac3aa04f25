/*
 * Lays out two tabs about survey work. The first draws a chart and a list below it from the fixed
 * rows of `sample`; the second lists the records that `surveys()` supplies. Of such a record only
 * `startedAt` is used, while the title and the person are constants of this module. The component
 * keeps no state of its own.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { RefreshList } from '~/component/lists/RefreshList';
import { ListItem } from '~/component/rows/ListItem';
import { RankMark } from '~/component/rows/RankMark';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { timeText } from '~/core/timeUtils';
import { themeText, themeVars } from '~/theme/theme';
import { surveys } from '../api';
import { DJColumnarView } from '../components/DJCharts';

// The server has no such figures yet: these show what the page will look like.
const sample = [70, 50, 80, 10, 100].map((rate, place) => ({ name: `示例党委${place + 1}`, rate }));
/**
 * Stands in the rows of both tabs: alone in the first, after the date in the second.
 */
const person = '示例党员';
const survey = '示例：基层党组织建设情况调查研究';

/**
 * The rows of the first tab take from `sample` only the name, as their key, and the position, as
 * rank 1 to 5. The names must therefore stay distinct, which the number at their end ensures.
 */
export default function ReportResearchPage() {
  return (
    <Tabs eager>
      <Tab tabLabel="图标统计">
        <ScrollView>
          <DJColumnarView title="党委考核排名（top5）" valueArr={sample} />
          <SectionTitle title="党员调查研究数量排名（top5）" />
          {sample.map(({ name }, place) => (
            <View key={name} style={styles.row}>
              <RankMark ranking={place + 1} />
              <Text style={styles.person}>{person}</Text>
              <Text style={themeText.body}>60</Text>
            </View>
          ))}
        </ScrollView>
      </Tab>
      <Tab tabLabel="列表展示">
        <RefreshList
          {...surveys()}
          renderItem={({ item: { startedAt } }) => (
            <ListItem
              title={survey}
              titleStyle={styles.strong}
              titleNumberOfLines={1}
              subTitle={`${timeText(startedAt, 'YYYY-MM-DD')}  ${person}`}
              subTitleStyle={themeText.fact}
            />
          )}
        />
      </Tab>
    </Tabs>
  );
}

/**
 * `person` takes the width that is left over, which pushes the figure after it to the right edge.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: themeVars.space_xl,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  person: { ...themeText.body, flex: 1 },
  strong: { fontWeight: 'bold' },
});
