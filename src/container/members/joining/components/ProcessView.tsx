/*
 * Shows the five steps of joining as a numbered column, with one button beneath that opens the
 * form. The button's text and whether it can be pressed both follow from status. 'NORMAL' has no
 * entry in joinTexts, so the button reads 申请入党 and works; 'ACTIVIST' gives 您已是积极份子 and a disabled
 * button. While status is undefined the default text appears as well, but disabled.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { AppText } from '~/component/text/AppText';
import { themeText, themeVars } from '~/theme/theme';
import { joinTexts } from '../api';

/**
 * The order gives the numbers, and each text is also the React key, so no two may be alike. The
 * connecting line is left out after the last entry, which follows from the length of this list.
 */
const stages = [
  '申请入党',
  '入党积极分子的确定和培养教育',
  '发展对象的确定和考察',
  '预备党员的接收',
  '预备党员的教育考察和转正',
];

/** The way into the party, and the button at its beginning. */
export const ProcessView = ({ status, onApply }: { status?: string; onApply: () => void }) => (
  <View style={styles.page}>
    <ScrollView>
      <Image source={require('~/images/common/headerBackground.png')} style={styles.banner} />
      <View style={styles.process}>
        <Text style={styles.heading}>申请流程</Text>
        {stages.map((stage, place) => (
          <View key={stage}>
            <View style={styles.stage}>
              <AppText style={styles.number}>{place + 1}</AppText>
              <Text style={styles.name}>{stage}</Text>
            </View>
            {place < stages.length - 1 && <View style={styles.line} />}
          </View>
        ))}
      </View>
    </ScrollView>
    <PrimaryButton
      title={joinTexts[status ?? ''] ?? '申请入党'}
      disabled={status !== 'NORMAL'}
      style={styles.button}
      onPress={onApply}
    />
  </View>
);

/**
 * Some sizes depend on each other. The number is a circle because its radius of 14 is half of its
 * width and line height of 28, and the connecting line has a left margin of 14 to start below the
 * circle's middle. Change one and the others have to follow.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  banner: { width: '100%', height: 140 },
  process: { padding: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  heading: { ...themeText.title, marginBottom: themeVars.space_xl, fontWeight: 'bold' },
  stage: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_lg },
  number: {
    ...themeText.body,
    flexShrink: 0,
    width: 28,
    lineHeight: 28,
    borderRadius: 14,
    overflow: 'hidden',
    textAlign: 'center',
    color: themeVars.color_fill,
    backgroundColor: themeVars.color_brand,
  },
  name: {
    ...themeText.body,
    flexShrink: 1,
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_md,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: themeVars.color_brand,
  },
  line: { width: 1, height: 24, marginLeft: 14, backgroundColor: themeVars.color_brand },
  button: { margin: themeVars.space_lg },
});
