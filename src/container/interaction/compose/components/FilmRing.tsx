/*
 * Draws a progress ring from one dash as long as the outline, pushed back by the part still
 * missing.
 */
import { StyleSheet } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { look } from '~/container/interaction/look';

const size = 84;
/**
 * Half of the stroke of 4 lies outside it: 40 + 2 is half of the size, so the edge isn't cut.
 */
const radius = 40;
/**
 * About 251.3; at part 0.25 the offset is about 188.5 and a quarter shows.
 */
const round = 2 * Math.PI * radius;

/** Fills clockwise from the top while a film runs; `part` is from 0 to 1. */
export const FilmRing = ({ part }: { part: number }) => (
  <Svg width={size} height={size} style={styles.ring}>
    <Circle
      cx={size / 2}
      cy={size / 2}
      r={radius}
      fill="none"
      stroke={look.filmed}
      strokeWidth={4}
      strokeDasharray={[round, round]}
      strokeDashoffset={round * (1 - part)}
    />
  </Svg>
);

/**
 * An SVG circle starts at three o'clock; the quarter turn back moves that to the top.
 */
const styles = StyleSheet.create({ ring: { position: 'absolute', transform: [{ rotate: '-90deg' }] } });
