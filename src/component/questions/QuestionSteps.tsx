import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { themeVars } from '~/theme/theme';

interface QuestionStepsProps {
  /** Which question is shown, from 0. */
  place: number;
  count: number;
  onMove: (place: number) => void;
  /** The question. */
  children: ReactNode;
  /** Between the question and the buttons. */
  footer?: ReactNode;
  next?: string;
  /** What the button of the last question says. */
  end?: string;
  /** What it does; without it, it is off. */
  onEnd?: () => unknown;
  /** Something is to be answered first. */
  isClosed?: boolean;
  /** The way back stands under the first question too, and is off there. */
  showsBack?: boolean;
}

/** One question after the other: each begins at its top, and two quick taps go one step. */
export function QuestionSteps({
  place,
  count,
  onMove,
  children,
  footer,
  next = '下一题',
  end = next,
  onEnd,
  isClosed,
  showsBack,
}: QuestionStepsProps) {
  const isLast = place >= count - 1;
  return (
    <>
      {/* the footer may have the place for its key, too */}
      <ScrollView key={`question ${place}`} style={styles.question} keyboardShouldPersistTaps="handled">
        {children}
      </ScrollView>
      {footer}
      <View style={styles.bar}>
        {(place > 0 || showsBack) && (
          <PrimaryButton
            title="上一题"
            from={place}
            hollow
            disabled={place === 0}
            style={styles.back}
            onPress={() => onMove(place - 1)}
          />
        )}
        <PrimaryButton
          title={isLast ? end : next}
          from={place}
          disabled={isClosed || (isLast && !onEnd)}
          style={styles.on}
          onPress={() => (isLast ? onEnd?.() : onMove(place + 1))}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  question: { flex: 1, backgroundColor: themeVars.color_fill },
  bar: {
    flexDirection: 'row',
    gap: themeVars.space_lg,
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  back: { flex: 1 },
  // the longest of its texts also in large letters
  on: { flex: 2 },
});
