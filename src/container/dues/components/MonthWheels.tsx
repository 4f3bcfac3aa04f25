import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { WheelPicker } from '~/component/fields/WheelPicker';
import { Popup } from '~/component/popups/Popup';
import { themeText, themeVars } from '~/theme/theme';
import type { DuesMonth } from '../api';
import { monthLabel } from '../money';

export interface MonthChooserProps {
  months: readonly DuesMonth[];
  /** Labels of the months. */
  chosen: readonly string[];
  onChoose: (labels: string[]) => void;
  onClose: () => void;
}

/** The first month from now on for which nothing is paid yet. */
function firstUnpaid(months: readonly DuesMonth[]): number {
  const now = monthLabel({ month: Date.now() });
  const start = months.findIndex((month) => monthLabel(month) === now);
  const place = start < 0 ? -1 : months.findIndex((month, at) => at >= start && !month.amount);
  return Math.max(0, place);
}

/** One range of months, chosen once the popup closes. */
export function MonthWheels({ months, chosen, onChoose, onClose }: MonthChooserProps) {
  const labels = months.map(monthLabel);
  const [[first, last], setRange] = useState(() => {
    const places = chosen.map((label) => labels.indexOf(label)).filter((place) => place >= 0);
    const start = firstUnpaid(months);
    return places.length ? [Math.min(...places), Math.max(...places)] : [start, start];
  }) as [[number, number], (range: [number, number]) => void];
  const close = () => {
    onChoose(labels.slice(first, last + 1));
    onClose();
  };
  return (
    <Popup visible onClose={close}>
      <View style={styles.headings}>
        <Text style={styles.heading}>从</Text>
        <Text style={styles.heading}>至</Text>
      </View>
      <View style={styles.wheels}>
        <WheelPicker
          items={labels}
          index={first}
          accessibilityLabel="从"
          onTurn={(place) => setRange([place, Math.max(place, last)])}
        />
        <WheelPicker
          items={labels}
          index={last}
          accessibilityLabel="至"
          onTurn={(place) => setRange([Math.min(first, place), place])}
        />
      </View>
    </Popup>
  );
}

const styles = StyleSheet.create({
  headings: { flexDirection: 'row', paddingTop: themeVars.space_lg },
  heading: { ...themeText.title, flex: 1, textAlign: 'center' },
  wheels: { flexDirection: 'row' },
});
