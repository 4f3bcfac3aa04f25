/*
 * Shows the day's greetings in two steps: renderRemindCell draws a row, and a tap on it opens the
 * matching card in a window above the page. The kinds table ties each kind to its row picture and
 * its opener. The openers differ in picture, measures and text but share Card, which scales itself
 * to the screen and holds the ways of closing.
 */
import { useEffect, type ReactNode } from 'react';
import {
  BackHandler,
  Image,
  ImageBackground,
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ImageSourcePropType,
} from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { Window, WindowLevel } from '~/component/LGWidget/Window';
import { Backdrop } from '~/component/popups/Backdrop';
import { formatTime } from '~/core/timeUtils';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import type { Greetings } from '../content';

/**
 * Names the window level and not a certain card, so one function serves both cards, and no handle
 * has to be kept between opening and closing.
 */
const close = () => Window.removeWindow(WindowLevel.NOTIFICATION);

const promise =
  '今天是你们的入党周年纪念日，希望你们时刻牢记入党誓言，认真履行党员义务，铭记党的宗旨，发挥党员先进模范作用，为共产主义事业奋斗终生!';

interface CardProps {
  picture: ImageSourcePropType;
  /** On a card 343 wide: its height, and where its pale part begins. */
  height: number;
  /**
   * Becomes the top margin of the scrolling text, so that the words start on the pale part and
   * scroll within it.
   */
  top: number;
  /** The picture has a sign in its corner that closes it. */
  hasCross?: boolean;
  children: ReactNode;
}

/** A card over the darkened page; a tap beside it and the back key close it. */
function Card({ picture, height, top, hasCross = false, children }: CardProps) {
  // The listener lives as long as the card. Without the cleanup it would go on swallowing the back
  // key after the card has gone.
  useEffect(() => {
    // Returning true tells React Native that the press is dealt with, so the page beneath doesn't
    // go back as well.
    const key = BackHandler.addEventListener('hardwareBackPress', () => {
      close();
      return true;
    });
    return () => key.remove();
  }, []);
  const window = useWindowDimensions();
  // Scale from the 343 wide drawing to this screen: the width is the window's less 32, but at most
  // 0.6 of its height. A window of 375 by 812 gives min(343, 487.2) / 343 = 1. Turned to 812 by
  // 375, the height decides: 225 / 343 is about 0.66, and a card 440 high is drawn about 289 high.
  const part = Math.min(window.width - 32, window.height * 0.6) / 343;
  return (
    <View style={styles.layer} accessibilityViewIsModal>
      <Backdrop onPress={close} />
      <ImageBackground source={picture} style={{ width: 343 * part, height: height * part }}>
        <ScrollView
          style={{ marginTop: top * part, marginBottom: themeVars.space_xl, marginHorizontal: 24 * part }}
          contentContainerStyle={styles.letter}
        >
          {children}
        </ScrollView>
        {hasCross && (
          <Touch
            style={[styles.cross, { width: 52 * part, height: 52 * part }]}
            accessibilityLabel="关闭贺卡"
            onPress={close}
          />
        )}
      </ImageBackground>
    </View>
  );
}

/**
 * A component of its own because it uses a hook: the toast functions run from a press handler,
 * where hooks may not be called.
 */
const Sender = () => <Text style={styles.sender}>{useStoreState((state) => state.myMes.belongOrgName)}</Text>;

function anniversaryToast({ anniversaryToastText }: Greetings): void {
  Window.addWindow(
    <Card picture={require('~/images/home/anniversaryBackground.png')} height={440} top={170}>
      <Text style={styles.text}>祝贺：</Text>
      <Text style={styles.text}>{anniversaryToastText}</Text>
      <Text style={styles.text}>{promise}</Text>
      <Sender />
    </Card>,
    WindowLevel.NOTIFICATION,
  );
}

function birthdayToast({ birthdayToastText }: Greetings): void {
  Window.addWindow(
    <Card picture={require('~/images/home/birthdayBackground.png')} height={400} top={200} hasCross>
      <Text style={styles.names}>{birthdayToastText}</Text>
      <Text style={styles.wish}>{formatTime()('M月D日')} 生日快乐！</Text>
      <Sender />
    </Card>,
    WindowLevel.NOTIFICATION,
  );
}

/**
 * The keys are also field names of Greetings, since renderRemindCell reads the row's text as
 * greetings[kind]. A new kind needs a field of the same name there.
 */
const kinds = {
  anniversary: { picture: require('~/images/home/anniversary.png'), open: anniversaryToast },
  birthday: { picture: require('~/images/home/birthday.png'), open: birthdayToast },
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

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  letter: { gap: themeVars.space_md },
  text: { ...themeText.reading, lineHeight: 25 },
  names: { ...themeText.title, lineHeight: 28, fontWeight: 'bold', textAlign: 'center' },
  wish: { ...themeText.reading, lineHeight: 25, textAlign: 'center' },
  sender: { ...themeText.secondary, marginTop: themeVars.space_md, textAlign: 'right', lineHeight: 22 },
  cross: { position: 'absolute', top: 0, right: 0 },
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: themeVars.space_xl,
    paddingRight: 48,
  },
  picture: { width: 40, height: 40, marginRight: themeVars.space_lg },
  greeting: { ...themeText.body, flex: 1, lineHeight: 22 },
});
