/*
 * Draws the statistics of a vote: its name, the number of people and its state on top, then one
 * question at a time with a bar for each choice. The numbered header and the steps below share one
 * `place`, so moving in either moves both. Nothing is loaded here; the figures come in as props.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { NumberedHeader } from '~/component/questions/NumberedHeader';
import { QuestionSteps } from '~/component/questions/QuestionSteps';
import { themeText, themeVars } from '~/theme/theme';
import type { QuestionnaireStatistics } from '../api';

/**
 * Width of the whole bar and the measure for its filled part: the style and the sum in the render
 * must use the same value.
 */
const barLength = 240;

/** How many in a hundred; of nobody none. */
export const shareOf = (count: number, all: number): number => (all > 0 ? Math.round((count / all) * 100) : 0);

/** What the others answered. */
export function Results({ statistics, state }: { statistics: QuestionnaireStatistics; state: string }) {
  // `count` is the number of people, not of answers. Where several choices may be taken, the
  // shares of one question can add up to more than 100.
  const { questionnaireName, count, itemStatisticsVOList: items } = statistics;
  const [place, setPlace] = useState(0);
  // Undefined when the vote has no questions, hence the checks on `item` below.
  const item = items[place];
  return (
    <>
      <View style={styles.head}>
        <Text style={styles.name}>{questionnaireName}</Text>
        <Text style={styles.fact}>{`参与调查人数：${count}人`}</Text>
        <Text style={styles.fact}>{`状态：${state}`}</Text>
      </View>
      <NumberedHeader
        title="投票调查题目"
        place={place}
        maxHeight={180}
        cells={items.map(() => ({ color: themeVars.color_brand }))}
        onSelect={setPlace}
      />
      <QuestionSteps place={place} count={items.length} showsBack onMove={setPlace}>
        {item && <Text style={styles.title}>{`${place + 1}.${item.name}`}</Text>}
        {item?.choiceStatisticsVOList.map((choice) => {
          // With 2 of 3 people the share is 67, and the filled part is 0.67 * 240 = 160.8 wide. A
          // share above 100 would still be written out as it is, but the bar stops at its full
          // length.
          const share = shareOf(choice.count, count);
          return (
            <View key={choice.key} style={styles.choice}>
              <Text style={styles.text}>{`${choice.key}、${choice.value}`}</Text>
              <View style={styles.bar}>
                <View style={[styles.filled, { width: (Math.min(share, 100) / 100) * barLength }]} />
              </View>
              <Text style={styles.fact}>{`人数：${choice.count}人    比例：${share}%`}</Text>
            </View>
          );
        })}
      </QuestionSteps>
    </>
  );
}

const styles = StyleSheet.create({
  head: {
    padding: themeVars.space_xl,
    gap: themeVars.space_md,
    marginBottom: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  name: { fontSize: themeVars.font_size_nav_heading, fontWeight: 'bold', color: themeVars.color_text_base },
  fact: { ...themeText.secondary },
  title: {
    padding: themeVars.space_xl,
    ...themeText.title,
    lineHeight: 26,
  },
  choice: { paddingHorizontal: themeVars.space_xl, paddingBottom: themeVars.space_xl, gap: themeVars.space_md },
  text: { ...themeText.title, lineHeight: 24 },
  bar: { width: barLength, height: 10, borderRadius: 5, overflow: 'hidden', backgroundColor: themeVars.color_line },
  filled: { height: 10, backgroundColor: themeVars.color_brand },
});
