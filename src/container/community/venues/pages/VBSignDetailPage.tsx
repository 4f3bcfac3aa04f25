/*
 * Shows one booking of a venue with its periods and a round button that carries a running clock
 * and sends the sign-in. What it shows comes from the page's parameters and isn't loaded again;
 * after a successful sign-in the time is set locally. The clock is a component of its own, so its
 * ticking doesn't draw the whole page anew.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View, useWindowDimensions } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { sent } from '~/component/sent';
import { formatTime, timeText } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { signIn } from '../api';

const clock = () => formatTime(Date.now())('HH:mm');

/** Drawn only when its text changes. */
function Clock() {
  // The function itself is passed, so React calls it for the first text only and not on each
  // render.
  const [text, setText] = useState(clock);
  useEffect(() => {
    // Looks ten times a second, so a new minute shows after about 100 ms. In between the string is
    // equal to the last one, and React leaves the text as it is.
    const timer = setInterval(() => setText(clock()), 100);
    return () => clearInterval(timer);
  }, []);
  return <Text style={styles.clock}>{text}</Text>;
}

/** Signs the user in at the door of a venue. */
export default function VBSignDetailPage({ params }: PageProps<'VBSignDetailPage'>) {
  const { code = '', detailData, timeList = [], name, id = '' } = params;
  const { fontScale, width } = useWindowDimensions(); // it grows with its letters
  // Starts with the time in the row that was tapped, if it has one; later changes of the
  // parameters don't reach this state.
  const [signAt, setSignAt] = useState(detailData?.signAt);
  // The time is set only when sent resolves to something truthy, so a failed try shows no sign-in
  // time. It is this device's clock at that moment, not a time from the answer.
  const punch = async () => {
    if (await sent('正在提交...', () => signIn(code, id), '签到成功')) setSignAt(Date.now());
  };
  // The button's width follows the letters up to the room in the card: a fontScale of 1.5 asks for
  // 240, and a narrower card wins. The constant beside is declared further down, which works
  // because it is read only on render, after the module has loaded.
  return (
    <ScrollView>
      <View style={styles.card}>
        {!!name && (
          <Text style={styles.name} numberOfLines={1}>
            {name}
          </Text>
        )}
        <Text style={themeText.secondary}>预约时间</Text>
        {timeList.map(({ startAt, endAt }, place) => (
          <Text key={place} style={themeText.reading}>
            {timeText(startAt, 'YYYY-MM-DD HH:mm') || '--'}~{timeText(endAt, 'HH:mm') || '--'}
          </Text>
        ))}
        <Touch
          accessibilityLabel="立即打卡" // not the time, which is another one with each second
          style={[styles.button, { width: Math.min(160 * fontScale, width - beside) }]}
          onPress={punch}
        >
          <Clock />
          <Text style={styles.punch}>立即打卡</Text>
        </Touch>
        {!!signAt && <Text style={themeText.body}>签到时间：{formatTime(signAt)('YYYY-MM-DD HH:mm')}</Text>}
      </View>
    </ScrollView>
  );
}

/** What the card leaves free of the window's width. */
const beside = 2 * (themeVars.space_lg + themeVars.space_xl);

/**
 * The card's margin and padding are what beside adds up for both sides, so they have to change
 * together. The button is round because its aspectRatio is 1 and its radius exceeds half its
 * width.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: themeVars.space_lg,
    margin: themeVars.space_lg,
    padding: themeVars.space_xl,
    borderRadius: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  name: {
    ...themeText.title,
    maxWidth: '100%',
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_sm,
    borderWidth: 1,
    borderColor: themeVars.color_brand,
    borderRadius: 20,
    color: themeVars.color_brand,
  },
  button: {
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: themeVars.space_xs,
    marginVertical: themeVars.space_xl,
    padding: themeVars.space_xl,
    borderRadius: 999,
    backgroundColor: themeVars.color_brand,
  },
  clock: { fontSize: themeVars.font_size_total, fontWeight: 'bold', color: themeVars.color_fill },
  punch: { ...themeText.title, color: themeVars.color_fill },
});
