// Draws every picture of the app and its icon font: node scripts/images/build.mjs [part of a name]
import { once } from 'node:events';
import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { Readable } from 'node:stream';
import sharp from 'sharp';
import svg2ttf from 'svg2ttf';
import { SVGIcons2SVGFontStream } from 'svgicons2svgfont';
import { shapes } from './drawing.mjs';
import { glyphs } from './glyphs.mjs';
import { componentPictures, inlinePictures, pictures } from './pictures.mjs';

const root = join(import.meta.dirname, '../..');
/**
 * Narrows only the PNG files that draw writes; the font, the inline icons, the glyph names and the
 * README are written whole on every run.
 */
const wanted = process.argv[2] ?? '';

async function png({ width, height, body, exact }, scale) {
  // The viewBox stays in points while the outer size grows, so shapes are drawn anew for each
  // density, not stretched: 24 × 24 at scale 3 gives 72 × 72 pixels.
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width * scale}" height="${height * scale}" viewBox="0 0 ${width} ${height}">${body}</svg>`;
  // A picture that has to meet a plain colour without a seam keeps its exact colours.
  const options = exact ? { compressionLevel: 9 } : { palette: true, quality: 92, effort: 10, dither: 0.8 };
  return sharp(Buffer.from(svg)).png(options).toBuffer();
}

async function draw(folder, set) {
  let bytes = 0;
  for (const [name, picture] of Object.entries(set)) {
    if (!name.includes(wanted)) continue;
    const file = join(root, folder, name);
    await mkdir(dirname(file), { recursive: true });
    for (const scale of picture.scales ?? [1, 2, 3]) {
      const data = await png(picture, scale);
      bytes += data.length;
      await writeFile(`${file}${scale > 1 ? `@${scale}x` : ''}.png`, data);
    }
  }
  return bytes;
}

/** Pictures that go into a page's HTML as text. */
async function inline() {
  const lines = [];
  for (const [name, picture] of Object.entries(inlinePictures)) {
    // A picture inside the text has no companions for other densities, so a single drawing at
    // scale 2 serves all: 24 points wide become 48 pixels.
    const data = (await png(picture, 2)).toString('base64');
    lines.push(
      `/** ${picture.shows}, ${picture.width} points wide. */`,
      `export const ${name} =`,
      `  'data:image/png;base64,${data}';`,
    );
  }
  return `// Drawn by scripts/images; don't edit by hand.\n\n${lines.join('\n')}\n`;
}

/** What people look names up in: src/images/README.md. */
function list() {
  // Names without a folder come first, then those with one, each group by alphabet: b stands
  // before icons/a, since false counts as 0 and true as 1.
  const rows = Object.entries(pictures)
    .toSorted(([a], [b]) => Number(a.includes('/')) - Number(b.includes('/')) || a.localeCompare(b))
    .map(
      ([name, { width, height, shows }]) =>
        `| ${name} | ${width === height ? width : `${width} × ${height}`} | ${shows} |`,
    );
  return `# Pictures

Drawn by \`scripts/images\` (see there to add one); don't edit them by hand. Sizes are in points; the companions for denser screens (\`@2x\`, \`@3x\`) are picked by themselves: \`require('.../images/icons/news.png')\`.

Signs in one colour come from \`IconFont\`, sharp at every size and in every colour; \`IconButton\` makes them a button. A new one is a line in \`scripts/images/glyphs.mjs\`. Its names: ${glyphs.map(([name]) => `\`${name}\``).join(', ')}.

The toast's symbols and the placeholders of loading pictures lie beside their components in \`src/component/LGWidget\`.

| picture | size | shows |
| --- | --- | --- |
${rows.join('\n')}
`;
}

/** The font's names, for `IconFont`. */
function names() {
  const lines = glyphs.map(([name, code]) => `  ${name}: '\\u${code.toString(16)}',\n`);
  return `// Drawn by scripts/images; don't edit by hand.\n\nexport const glyphs: Record<string, string> = {\n${lines.join('')}};\n`;
}

async function font() {
  const size = 1024;
  const below = 64;
  const stream = new SVGIcons2SVGFontStream({
    fontName: 'icomoon',
    fontHeight: size,
    descent: below,
    normalize: true,
    fixedWidth: true,
    log: () => {},
  });
  const parts = [];
  // This listener also makes the stream flow; with nobody reading, its end event would not come
  // and the wait below would hang.
  stream.on('data', (part) => parts.push(part));
  for (const [name, code, symbol, weight = 'regular'] of glyphs) {
    const glyph = Readable.from([
      `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256">${shapes(symbol, weight)}</svg>`,
    ]);
    // The font stream takes a glyph's name and code point from this property, so it has to be set
    // before the glyph is written.
    glyph.metadata = { name, unicode: [String.fromCodePoint(code)] };
    stream.write(glyph);
  }
  stream.end();
  // The parts make a whole font only once the stream has ended; an error event makes this wait
  // reject, which stops the run before the font file is written.
  await once(stream, 'end');
  // A fixed time stamp keeps the file the same from run to run.
  const { buffer } = svg2ttf(parts.join(''), { ts: 0, version: '1.0' });
  const file = join(root, 'assets/fonts/icomoon.ttf');
  await mkdir(dirname(file), { recursive: true });
  await writeFile(file, buffer);
}

const bytes = (await draw('src/images', pictures)) + (await draw('src/component/LGWidget', componentPictures));
await font();
await writeFile(join(root, 'src/images/reader/inlineIcons.ts'), await inline());
await writeFile(join(root, 'src/component/pictures/glyphs.ts'), names());
await writeFile(join(root, 'src/images/README.md'), list());
console.log(`${(bytes / 1024).toFixed(0)} KiB of pictures`);
