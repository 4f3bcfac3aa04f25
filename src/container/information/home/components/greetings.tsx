import { useEffect, type ReactNode } from 'react';
import { BackHandler, Image, ImageBackground, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Touch } from '../../../../component/buttons/Touch';
import { formatTime } from '../../../../core/timeUtils';
import { Backdrop } from '../../../../component/popups/Backdrop';
import { Window, WindowLevel } from '../../../../component/LGWidget/Window';
import { themeText, themeVars } from '../../../../theme/theme';
import { HEIGHT, WIDTH } from '../../../../theme/window';
import { useStoreState } from '../../../../store/store';
import type { Greetings } from '../content';

const close = () => Window.removeWindow(WindowLevel.NOTIFICATION);

const promise =
  '今天是你们的入党周年纪念日，希望你们时刻牢记入党誓言，认真履行党员义务，铭记党的宗旨，发挥党员先进模范作用，为共产主义事业奋斗终生!';

/** Over the darkened page; a tap beside the card and the back key close it. */
function Layer({ children }: { children: ReactNode }) {
  useEffect(() => {
    const key = BackHandler.addEventListener('hardwareBackPress', () => {
      close();
      return true;
    });
    return () => key.remove();
  }, []);
  return (
    <View style={styles.layer} accessibilityViewIsModal>
      <Backdrop onPress={close} />
      {children}
    </View>
  );
}

const Sender = () => <Text style={styles.sender}>{useStoreState((state) => state.myMes.belongOrgName)}</Text>;

function anniversaryToast({ anniversaryToastText }: Greetings): void {
  Window.addWindow(
    <Layer>
      <ImageBackground
        source={require('../../../../images/home/anniversaryBackground.png')}
        style={[styles.card, { height: cardWidth * (440 / 343) }]}
      >
        <ScrollView style={styles.anniversary} contentContainerStyle={styles.letter}>
          <Text style={styles.text}>祝贺：</Text>
          <Text style={styles.text}>{anniversaryToastText}</Text>
          <Text style={styles.text}>{promise}</Text>
          <Sender />
        </ScrollView>
      </ImageBackground>
    </Layer>,
    WindowLevel.NOTIFICATION,
  );
}

function birthdayToast({ birthdayToastText }: Greetings): void {
  Window.addWindow(
    <Layer>
      <ImageBackground
        source={require('../../../../images/home/birthdayBackground.png')}
        style={[styles.card, { height: cardWidth * (400 / 343) }]}
      >
        <ScrollView style={styles.birthday} contentContainerStyle={styles.letter}>
          <Text style={styles.names}>{birthdayToastText}</Text>
          <Text style={styles.wish}>{formatTime()('M月D日')} 生日快乐！</Text>
          <Sender />
        </ScrollView>
        <Touch style={styles.cross} accessibilityLabel="关闭贺卡" onPress={close} />
      </ImageBackground>
    </Layer>,
    WindowLevel.NOTIFICATION,
  );
}

const kinds = {
  anniversary: { picture: require('../../../../images/home/anniversary.png'), open: anniversaryToast },
  birthday: { picture: require('../../../../images/home/birthday.png'), open: birthdayToast },
};

/** The row that opens a greeting card. */
export const renderRemindCell = (kind: keyof typeof kinds, greetings: Greetings) => (
  <Touch style={styles.row} onPress={() => kinds[kind].open(greetings)}>
    <Image source={kinds[kind].picture} style={styles.picture} />
    <Text style={styles.greeting} numberOfLines={2}>
      {greetings[kind]}
    </Text>
  </Touch>
);

const cardWidth = Math.min(WIDTH - 32, HEIGHT * 0.6);
const part = cardWidth / 343;

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  card: { width: cardWidth },
  anniversary: { marginTop: 170 * part, marginBottom: themeVars.space_xl, marginHorizontal: 24 * part },
  birthday: { marginTop: 200 * part, marginBottom: themeVars.space_xl, marginHorizontal: 24 * part },
  letter: { gap: themeVars.space_md },
  text: { ...themeText.reading, lineHeight: 25 },
  names: { ...themeText.title, lineHeight: 28, fontWeight: 'bold', textAlign: 'center' },
  wish: { ...themeText.reading, lineHeight: 25, textAlign: 'center' },
  sender: { ...themeText.secondary, marginTop: themeVars.space_md, textAlign: 'right', lineHeight: 22 },
  cross: { position: 'absolute', top: 0, right: 0, width: 52 * part, height: 52 * part },
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: themeVars.space_xl,
    paddingRight: 48,
  },
  picture: { width: 40, height: 40, marginRight: themeVars.space_lg },
  greeting: { ...themeText.reading, flex: 1, lineHeight: 22 },
});
