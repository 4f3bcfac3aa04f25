/*
 * Checks how `AndroidText` corrects line height and shadow radius, by reading the flattened style
 * of the drawn text under mocked `PixelRatio` values.
 */
import { render, screen } from '@testing-library/react-native';
import { PixelRatio, StyleSheet } from 'react-native';
import AndroidText from './AndroidText';

const drawn = () => StyleSheet.flatten(screen.getByText('进行中').props.style);

test.each([
  [2, undefined, 20],
  [2, 1.3, 13], // the phone makes 26 of it, and letters of 12 as high as 15.6
  [1.2, 1.3, 20],
])('with letters %d times as large and a limit of %p, lines of 20 are asked for as %d', (scale, most, lineHeight) => {
  // In the second row 20 * min(1, 1.3 / 2) gives 13; in the third 1.3 / 1.2 is above 1, so 20
  // stays.
  jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(scale);
  render(
    <AndroidText maxFontSizeMultiplier={most} style={{ lineHeight: 20 }}>
      进行中
    </AndroidText>,
  );
  expect(drawn().lineHeight).toBeCloseTo(lineHeight);
});

test('a shadow is as wide on a sharp screen as on any other', () => {
  const radiusAt = (density: number) => {
    jest.spyOn(PixelRatio, 'get').mockReturnValue(density);
    render(<AndroidText style={{ textShadowRadius: 2 }}>进行中</AndroidText>);
    // Density 3 gives 2 * 3 * 0.75 = 4.5, and 4.5 / 3 = 1.5; density 1.5 gives 2.25 / 1.5 = 1.5
    // too.
    return drawn().textShadowRadius! / density;
  };
  expect(radiusAt(3)).toBe(radiusAt(1.5));
});
