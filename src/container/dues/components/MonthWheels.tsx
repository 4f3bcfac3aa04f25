/*
 * Lets the payer pick one unbroken range of months with two wheels, one for its start and one for
 * its end. The range is kept as two places in the month list, beginning with what was chosen
 * before or else with the first month still to be paid. Turning a wheel changes only this state;
 * the caller hears of it once, as labels, when the popup closes.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { WheelPicker } from '~/component/fields/WheelPicker';
import { Popup } from '~/component/popups/Popup';
import { themeText, themeVars } from '~/theme/theme';
import type { DuesMonth } from '../api';
import { monthLabel } from '../money';
import { MonthHead } from './MonthHead';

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
  // Labels are compared, not times, so any moment within a month finds that month.
  const start = months.findIndex((month) => monthLabel(month) === now);
  // Without the current month, or with everything from it on paid, this gives -1, which becomes
  // the first place below.
  const place = start < 0 ? -1 : months.findIndex((month, at) => at >= start && !month.amount);
  return Math.max(0, place);
}

/** One range of months, chosen once the popup closes. */
export function MonthWheels({ months, chosen, onChoose, onClose }: MonthChooserProps) {
  const labels = months.map(monthLabel);
  const [[first, last], setRange] = useState(() => {
    // Labels that the list no longer has are dropped; their -1 would otherwise become the start of
    // the range.
    const places = chosen.map((label) => labels.indexOf(label)).filter((place) => place >= 0);
    const start = firstUnpaid(months);
    return places.length ? [Math.min(...places), Math.max(...places)] : [start, start];
  }) as [[number, number], (range: [number, number]) => void];
  /** Where both stood when one of them began to turn: what it only passes doesn't push the other one. */
  const began = useRef<{ wheel: 0 | 1; range: [number, number] }>(undefined);
  const turn = (wheel: 0 | 1, place: number) => {
    if (began.current?.wheel !== wheel) began.current = { wheel, range: [first, last] };
    const [from, to] = began.current.range;
    // Reckoned from where the turn began: from [12, 12] the first wheel passing 16 gives [16, 16],
    // and going back to 13 gives [13, 13], not [13, 16].
    setRange(wheel ? [Math.min(from, place), place] : [place, Math.max(place, to)]);
  };
  const rest = (wheel: 0 | 1) => {
    if (began.current?.wheel === wheel) began.current = undefined;
  };
  const close = () => {
    // The end is inclusive: [3, 5] hands over three labels.
    onChoose(labels.slice(first, last + 1));
    onClose();
  };
  return (
    <Popup visible onClose={close}>
      <MonthHead onDone={close} />
      <View style={styles.headings}>
        <Text style={styles.heading}>从</Text>
        <Text style={styles.heading}>至</Text>
      </View>
      <View style={styles.wheels}>
        <WheelPicker
          items={labels}
          index={first}
          accessibilityLabel="从"
          onTurn={(place) => turn(0, place)}
          onRest={() => rest(0)}
        />
        <WheelPicker
          items={labels}
          index={last}
          accessibilityLabel="至"
          onTurn={(place) => turn(1, place)}
          onRest={() => rest(1)}
        />
      </View>
    </Popup>
  );
}

const styles = StyleSheet.create({
  headings: { flexDirection: 'row', paddingTop: themeVars.space_xs },
  heading: { ...themeText.title, flex: 1, textAlign: 'center' },
  wheels: { flexDirection: 'row' },
});
