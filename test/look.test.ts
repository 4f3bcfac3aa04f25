import fs from 'node:fs';
import path from 'node:path';

const root = path.join(__dirname, '../src');

/** Everything that is put together from the shared parts. */
const pages = ['container', 'dev', 'life', 'messaging'].flatMap((room) =>
  fs
    .readdirSync(path.join(root, room), { recursive: true, encoding: 'utf8' })
    .map((file) => `${room}/${file.replaceAll(path.sep, '/')}`)
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$|\/(look|textStyles)\.ts$/.test(file)),
);

/** The lines of code that say something, with the file and the number of each. */
const linesWith = (sign: RegExp) =>
  pages.flatMap((file) =>
    fs
      .readFileSync(path.join(root, file), 'utf8')
      .split('\n')
      .flatMap((line, place) =>
        sign.test(line) && !/^\s*(\/\/|\*|\/\*)/.test(line) ? `${file}:${place + 1} ${line.trim()}` : [],
      ),
  );

test('colours come from the theme: take one by its role, or name it in the look.ts of the only area that has it', () => {
  expect(linesWith(/['"`]#[\da-f]{3,8}['"`]|\b(rgba?|hsla?)\(|olor: '(?!transparent')[a-z]+'/i)).toEqual([]);
});

test('letter sizes come from the theme: spread a themeText, or take a font_size', () => {
  expect(linesWith(/\bfontSize(=\{|: ?)[\d.]+/)).toEqual([]);
});
