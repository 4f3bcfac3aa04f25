/*
 * Draws a row of labels that scrolls sideways and keeps the chosen one near the middle. Layout
 * callbacks store the width of the bar and the place of each tab in refs, and `centre` turns the
 * two into a scroll offset. The row holds no choice of its own: a press only calls `goToPage`, and
 * the mark moves once the parent passes a new `activeTab`.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Touch } from '../buttons/Touch';
import { CountBadge } from '../rows/CountBadge';
import { UnreadDot } from '../rows/UnreadDot';
import type { TabLabelProps } from './Tab';

export interface TabBarProps {
  /**
   * The place in this array is what `activeTab`, `goToPage` and `badges` count by, from 0.
   */
  tabs: string[];
  /** What is new behind each of them. */
  badges?: readonly TabLabelProps['tabBadge'][];
  activeTab: number;
  goToPage: (position: number) => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  activeTextStyle?: StyleProp<TextStyle>;
  /** Of the line under the chosen label. */
  underlineStyle?: StyleProp<ViewStyle>;
}

/** The labels over `Tabs`; they share the width and scroll when there are too many. */
export function TabBar({
  tabs,
  badges = [],
  activeTab,
  goToPage,
  style,
  textStyle,
  activeTextStyle,
  underlineStyle,
}: TabBarProps) {
  // The measured values are kept in refs because they only steer scrolling; a change in them need
  // not draw the row again.
  const bar = useRef<ScrollView>(null);
  const width = useRef(0);
  const places = useRef<{ x: number; width: number }[]>([]);
  /** Brings a tab to the middle, so that its neighbours can be reached. */
  const centre = (position: number, animated: boolean) => {
    // Nothing is known before the first layout, and then the call does nothing. A tab at x 300 and
    // 80 wide in a bar of 360 scrolls to 300 + (80 - 360) / 2 = 160; one at x 12 would give -128,
    // which becomes 0.
    const place = places.current[position];
    if (place && width.current)
      bar.current?.scrollTo({ x: Math.max(0, place.x + (place.width - width.current) / 2), animated });
  };
  useEffect(() => centre(activeTab, true), [activeTab]);

  return (
    <ScrollView
      ref={bar}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[styles.bar, style]}
      contentContainerStyle={styles.tabs}
      accessibilityRole="tablist"
      onLayout={({ nativeEvent: { layout } }) => {
        // The stored width must be set before `centre` reads it. A new width, as after a turn of
        // the phone, moves the row without a glide.
        width.current = layout.width;
        centre(activeTab, false);
      }}
    >
      {tabs.map((label, position) => {
        const active = position === activeTab;
        // A shorter `badges` array gives undefined here, which draws nothing.
        const badge = badges[position];
        return (
          <Touch
            key={position}
            style={styles.tab}
            accessibilityRole="tab"
            aria-selected={active}
            onLayout={({ nativeEvent: { layout } }) => {
              // The bar and its tabs may be measured in either order: both callbacks try to
              // centre, and the later one finds both values.
              places.current[position] = layout;
              if (active) centre(position, false);
            }}
            onPress={() => goToPage(position)}
          >
            <View>
              <Text style={[styles.label, textStyle, active && styles.active, active && activeTextStyle]}>{label}</Text>
              {!!badge && (
                <View style={styles.badge}>{badge === true ? <UnreadDot /> : <CountBadge count={badge} />}</View>
              )}
            </View>
            {active && <View style={[styles.line, underlineStyle]} />}
          </Touch>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0, backgroundColor: themeVars.color_fill },
  tabs: { flexGrow: 1, paddingHorizontal: themeVars.space_md },
  tab: { flexGrow: 1, minHeight: 44, paddingHorizontal: themeVars.space_lg, alignItems: 'center' },
  label: {
    marginVertical: themeVars.space_lg,
    fontSize: themeVars.font_size_base,
    color: themeVars.color_text_dark_gray,
  },
  // beside the label's upper edge, over the space between two tabs
  badge: { position: 'absolute', top: themeVars.space_md, left: '100%' },
  active: { color: themeVars.color_brand, fontWeight: '500' },
  line: {
    position: 'absolute',
    bottom: 0,
    width: 24,
    height: 3,
    borderRadius: 2,
    backgroundColor: themeVars.color_brand,
  },
});
