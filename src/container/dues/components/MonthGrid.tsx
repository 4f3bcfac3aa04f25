/*
 * Shows the months by year as a grid in which a tap adds or removes one. The choice is not kept
 * here: `chosen` holds labels from monthLabel, a tap hands the whole new list to onChoose, and the
 * caller draws the grid again with it. Each tap counts at once, so closing the sheet confirms
 * nothing and takes nothing back.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { Toast } from '~/component/LGWidget/Toast';
import { IconFont } from '~/component/pictures/IconFont';
import { Popup } from '~/component/popups/Popup';
import { themeText, themeVars } from '~/theme/theme';
import type { DuesMonth } from '../api';
import { look } from '../look';
import { monthLabel, statusOf, type MonthStatus } from '../money';
import { MonthHead } from './MonthHead';
import type { MonthChooserProps } from './MonthWheels';

/**
 * Keyed by all values of MonthStatus, so a new status without a label and colour does not compile.
 */
const statuses: Record<MonthStatus, { label: string; color: string }> = {
  paid: { label: '已交费', color: themeVars.color_status_green },
  partlyPaid: { label: '需补交', color: themeVars.color_brand },
  unpaid: { label: '未交费', color: themeVars.color_brand },
  toCome: { label: '待交费', color: themeVars.color_status_yellow },
};

/**
 * Prefers the server's wording and otherwise rewrites the label to the same form: "2026/01" loses
 * its zero in the first replace and becomes "2026.1", while "2026/10" has no "/0" and gets its
 * point from the second, "2026.10".
 */
export const yearMonthOf = (month: DuesMonth): string =>
  month.yearMonth || monthLabel(month).replace('/0', '.').replace('/', '.');

/** Any months of three years, but those that are paid. */
export function MonthGrid({ months, chosen, onChoose, onClose }: MonthChooserProps) {
  const view = useRef<ScrollView>(null);
  // A Set keeps the order of first appearance, so ascending months give ascending years. The
  // scrolling below relies on it: place 1 is the second year of the list. With a single year
  // nothing scrolls.
  const years = [...new Set(months.map((month) => yearMonthOf(month).split('.')[0]!))];
  // Removal is tested first, so a chosen month can be taken out whatever its status. A paid one
  // that is not chosen gets a notice instead. A new label goes to the end, so the list follows the
  // taps and not the calendar.
  const tap = (month: DuesMonth) => {
    const label = monthLabel(month);
    if (chosen.includes(label)) onChoose(chosen.filter((other) => other !== label));
    else if (statusOf(month) === 'paid') Toast.info('本月交费已完成');
    else onChoose([...chosen, label]);
  };
  return (
    <Popup visible onClose={onClose} style={styles.sheet}>
      <MonthHead onDone={onClose} />
      <ScrollView ref={view}>
        {years.map((year, place) => (
          <View
            key={year}
            onLayout={({ nativeEvent }) => {
              // the last year comes first, and this one is what most want
              if (place === 1) view.current?.scrollTo({ y: nativeEvent.layout.y, animated: false });
            }}
          >
            <Text style={styles.year}>{year}年</Text>
            <View style={styles.months}>
              {months
                .filter((month) => yearMonthOf(month).startsWith(`${year}.`))
                .map((month) => {
                  // The label, and not yearMonth, identifies a month: it is the key of the cell
                  // and what `chosen` is compared with.
                  const label = monthLabel(month);
                  const isChosen = chosen.includes(label);
                  const status = statuses[statusOf(month)];
                  // The part after the point, "1" of "2026.1". The year above it is cut from the
                  // same text, so heading and cell cannot disagree.
                  const name = yearMonthOf(month).split('.')[1];
                  return (
                    <Touch
                      key={label}
                      tight
                      aria-selected={isChosen}
                      accessibilityLabel={`${year}年${name}月 ${status.label}`}
                      style={[styles.cell, isChosen && styles.chosen]}
                      onPress={() => tap(month)}
                    >
                      <Text style={styles.month}>{name}</Text>
                      <Text style={[styles.status, { color: status.color }]}>{status.label}</Text>
                      {isChosen && (
                        <IconFont name="chosen" size={16} color={themeVars.color_brand} style={styles.mark} />
                      )}
                    </Touch>
                  );
                })}
            </View>
          </View>
        ))}
      </ScrollView>
    </Popup>
  );
}

/**
 * A quarter of the width puts four months in a row and a full year in three rows. The fixed height
 * of the sheet leaves the years to scroll inside it.
 */
const styles = StyleSheet.create({
  sheet: { height: 400 },
  year: {
    ...themeText.secondary,
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_md,
    backgroundColor: themeVars.color_fill_base,
  },
  months: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '25%', aspectRatio: 1, alignItems: 'center', justifyContent: 'center', gap: themeVars.space_xs },
  chosen: {
    borderRadius: themeVars.radius_sm,
    backgroundColor: look.chosenMonth,
    boxShadow: themeVars.shadow,
  },
  month: { ...themeText.title, fontSize: look.digitSize },
  status: { fontSize: themeVars.font_size_caption_sm },
  mark: { position: 'absolute', top: 6, right: 6 },
});
