/*
 * Draws one tappable row in two forms, chosen by signIn. After signing in it shows the points of
 * today and the running total; before that it shows the number of days so far, the hint and a
 * picture of a button. The whole row is a single touch target leading to StudySignInPage, so that
 * picture has no handler of its own.
 */
import { Image, ImageBackground, StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { AppText } from '~/component/text/AppText';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import type { SignInSummary } from '../api';

interface SignInCardProps {
  data: SignInSummary;
  /** What signing in brings, for whoever has not done so today. */
  hint: string;
}

/** Today's signing in for study. */
export function SignInCard({ data: { signIn, allDay, credit, creditAll }, hint }: SignInCardProps) {
  // Taken from context, so whoever places the card passes only data and text.
  const navigation = usePageNavigation();
  // Points may come as strings, so Number() runs before toFixed, and || 0 catches the NaN of a
  // missing value: a credit of '2' gives +2.0, a creditAll of 35.5 gives 35.50, and undefined
  // gives +0.0 and 0.00. allDay is printed as it comes, with 0 for null or undefined.
  return (
    <Touch style={styles.card} onPress={() => navigation.navigate('StudySignInPage')}>
      <Image source={require('~/images/home/signCalendar.png')} style={styles.calendar} />
      <View style={styles.texts}>
        <Text style={styles.title} numberOfLines={1}>
          {signIn ? '签到成功' : '您已累计签到'}
          <Text style={styles.red}>{signIn ? `  积分 +${(Number(credit) || 0).toFixed(1)}` : `${allDay ?? 0}天`}</Text>
        </Text>
        <Text style={styles.caption} numberOfLines={1}>
          {signIn ? `您已累计签到${allDay ?? 0}天` : hint}
        </Text>
      </View>
      {signIn ? (
        <View style={styles.points}>
          <AppText style={styles.figure}>{(Number(creditAll) || 0).toFixed(2)}</AppText>
          <View style={styles.line}>
            <Image source={require('~/images/home/points.png')} style={styles.coin} />
            <AppText style={styles.caption}>当前积分</AppText>
          </View>
        </View>
      ) : (
        <ImageBackground source={require('~/images/home/signButton.png')} style={styles.button}>
          <AppText style={styles.action}>立即签到</AppText>
        </ImageBackground>
      )}
    </Touch>
  );
}

/**
 * The texts take the width left over by the calendar and the block on the right, so a long title
 * is cut to its one line and doesn't push the points or the button out.
 */
const styles = StyleSheet.create({
  card: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: themeVars.space_xl },
  calendar: { width: 40, height: 40, marginRight: themeVars.space_lg },
  texts: { flex: 1, gap: themeVars.space_sm },
  title: { ...themeText.reading, lineHeight: 22 },
  red: { color: themeVars.color_brand },
  caption: { ...themeText.fact, lineHeight: 16 },
  points: { alignItems: 'flex-end', marginLeft: themeVars.space_md },
  figure: { fontSize: themeVars.font_size_figure, lineHeight: 26, fontWeight: 'bold', color: themeVars.color_brand },
  line: { flexDirection: 'row', alignItems: 'center' },
  coin: { width: 14, height: 14, marginRight: themeVars.space_xs },
  button: { width: 84, height: 30, marginLeft: themeVars.space_md, alignItems: 'center', justifyContent: 'center' },
  action: { fontSize: themeVars.font_size_base, color: themeVars.color_fill },
});
