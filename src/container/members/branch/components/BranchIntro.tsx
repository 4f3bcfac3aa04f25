import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { RichText } from '~/component/web/RichText';
import { themeText, themeVars } from '~/theme/theme';

const folded = 50;
/** Of the window, for what stands around the text. */
const others = 154;
/** Later ones come from what moves in the text. */
const countingHeights = 3;

interface BranchIntroProps {
  html: string;
  expanded: boolean;
  onTurn: () => void;
}

/** The first lines of an introduction, or all of it. */
export function BranchIntro({ html, expanded, onTurn }: BranchIntroProps) {
  const { height: screen } = useWindowDimensions();
  const [height, setHeight] = useState<number>();
  const taken = useRef(0);
  const measure = (value: number) => {
    if (value > 0 && taken.current++ < countingHeights) setHeight(value + 3);
  };
  return (
    <View style={styles.block}>
      <SectionTitle hiddenSpace title="支部简介" />
      <ScrollView
        scrollEnabled={expanded}
        nestedScrollEnabled
        style={[styles.text, { height: expanded ? Math.min(height ?? 70, screen - others) : folded }]}
      >
        <RichText html={html} onHeight={measure} />
      </ScrollView>
      {!(height && height < folded) && (
        <Touch quiet style={styles.toggle} onPress={onTurn}>
          <Text style={styles.word}>{expanded ? '收起' : '展开'}</Text>
        </Touch>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // however long the text, the way to fold it stays in the window
  block: { maxHeight: '100%' },
  text: { flexGrow: 0, paddingHorizontal: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  toggle: {
    minHeight: 36,
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingHorizontal: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  word: { ...themeText.body, color: themeVars.color_brand },
});
