import type { ComponentType } from 'react';
import type { TextProps } from 'react-native';

const Text = require('react-native/Libraries/Text/Text').default as ComponentType<TextProps>;

const systemFont = { fontFamily: '' };

/**
 * Takes the place of the kit's text element in the Android bundle (see metro.config.js). Without a named font, phones
 * whose makers changed the standard one measure texts in one font and draw them in another, and cut their ends off.
 */
export default function AndroidText({ style, ...rest }: TextProps) {
  return <Text {...rest} style={[systemFont, style]} />;
}
