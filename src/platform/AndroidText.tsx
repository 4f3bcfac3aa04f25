import type { ComponentType } from 'react';
import { PixelRatio, StyleSheet, type TextProps, type TextStyle } from 'react-native';

const Text = require('react-native/Libraries/Text/Text').default as ComponentType<TextProps>;

const systemFont = { fontFamily: '' };

/**
 * Takes the place of the kit's text element in the Android bundle (see metro.config.js). Texts are drawn in the phone's
 * own font unless they name another. Most phones have its Chinese letters in one weight alone, which Android thickens for
 * bold; a medium weight would look like none.
 */
export default function AndroidText({ style, ...rest }: TextProps) {
  const drawn = StyleSheet.flatten<TextStyle>([systemFont, style]);
  if (/^[56]00$/.test(String(drawn.fontWeight))) drawn.fontWeight = 'bold';
  // The kit hands on a shadow's radius in the phone's own pixels, and Android blurs more with it than a browser.
  if (drawn.textShadowRadius) drawn.textShadowRadius *= PixelRatio.get() * 0.75;
  // It holds back the letters at their limit, but not the lines that they stand in.
  const most = rest.maxFontSizeMultiplier;
  if (most && drawn.lineHeight) drawn.lineHeight *= Math.min(1, most / PixelRatio.getFontScale());
  return <Text {...rest} style={drawn} />;
}
