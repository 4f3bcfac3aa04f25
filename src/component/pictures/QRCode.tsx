/*
 * Draws a text as a scannable SVG. The dark modules are gathered into one path in units of one
 * module, which the viewBox then scales to the wanted size.
 */
import qrcode from 'qrcode-generator';
import { useMemo } from 'react';
import Svg, { Path } from 'react-native-svg';
import { themeVars } from '~/theme/theme';

/** The black modules as one path. */
function modules(text: string): { path: string; count: number } {
  // Type 0 lets the library pick the smallest code that holds the text.
  const code = qrcode(0, 'M');
  code.addData(text, 'Byte');
  code.make();
  const count = code.getModuleCount();
  let path = '';
  for (let row = 0; row < count; row++) {
    for (let column = 0; column < count; column++) {
      // Row 2, column 5 adds `M5,2h1v1h-1z`, a closed square of side 1.
      if (code.isDark(row, column)) path += `M${column},${row}h1v1h-1z`;
    }
  }
  return { path, count };
}

/** A text as a square code to scan. */
export function QRCode({ text, size }: { text: string; size: number }) {
  const { path, count } = useMemo(() => modules(text), [text]);
  return (
    <Svg width={size} height={size} viewBox={`0 0 ${count} ${count}`}>
      <Path d={path} fill={themeVars.color_text_black} />
    </Svg>
  );
}
