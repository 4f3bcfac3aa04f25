import type { ComponentType } from 'react';
import type { ScrollViewProps } from 'react-native';

const ScrollView = require('react-native/Libraries/Components/ScrollView/ScrollView')
  .default as ComponentType<ScrollViewProps> & { Context: unknown };

/**
 * Takes the place of the kit's scrolling view in the Android bundle (see metro.config.js). Of several that scroll sideways
 * the innermost follows the finger, as in a browser; else the phone turns the tabs around a row of pictures.
 */
const AndroidScrollView = (props: ScrollViewProps) => (
  <ScrollView nestedScrollEnabled={!!props.horizontal} {...props} />
);
export default Object.assign(AndroidScrollView, { Context: ScrollView.Context });
