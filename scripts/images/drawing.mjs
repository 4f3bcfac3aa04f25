import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const brand = '#E22829';

/** Tile colours: light at the top left, deep at the bottom right. White has to stay readable on both. */
export const colours = {
  red: ['#F4625A', '#E22829'],
  coral: ['#FF8E6B', '#EE5B3A'],
  orange: ['#FFAE52', '#F5821F'],
  gold: ['#F9C24A', '#E99A0F'],
  teal: ['#3FCBB6', '#139C8C'],
  blue: ['#6BACF7', '#3A7BDD'],
  green: ['#6FD07F', '#35A94C'],
};

export const grey = { text: '#666666', light: '#B1B4BB', pale: '#D5D8DD' };

const files = {};
/** The paths of one symbol of the icon set, on its 256 by 256 grid. Weights: fill, regular, bold, duotone, light. */
export function shapes(name, weight = 'fill') {
  const file = `${weight}/${name}${weight === 'regular' ? '' : `-${weight}`}.svg`;
  files[file] ??= readFileSync(
    fileURLToPath(import.meta.resolve(`@phosphor-icons/core/assets/${file}`)),
    'utf8',
  ).replace(/^<svg[^>]*>|<\/svg>\s*$/g, '');
  return files[file];
}

/** One symbol in one colour, `size` wide, its top left corner at x, y. */
export const symbol = (name, { x = 0, y = 0, size, fill = '#fff', weight = 'fill', opacity = 1, turn = 0 }) =>
  `<g transform="translate(${x} ${y}) scale(${size / 256}) rotate(${turn} 128 128)" fill="${fill}" opacity="${opacity}">${shapes(name, weight)}</g>`;

/** A symbol with filled areas: `line` draws it, `area` fills it. */
export function twoTone(name, { x = 0, y = 0, size, line, area, turn = 0 }) {
  const paths = shapes(name, 'duotone').replace(/ opacity="0.2"/g, ` fill="${area}"`);
  return `<g transform="translate(${x} ${y}) scale(${size / 256}) rotate(${turn} 128 128)" fill="${line}">${paths}</g>`;
}

const outlines = JSON.parse(readFileSync(new URL('letters.json', import.meta.url), 'utf8'));
/** Chinese text as shapes, so that drawing needs no installed font; `size` is the width of one character. */
export const letters = (text, { x = 0, y = 0, size, fill }) =>
  `<g transform="translate(${x} ${y}) scale(${size / 100})" fill="${fill}">${[...text].map((letter, at) => `<path transform="translate(${at * 100})" d="${outlines[letter]}"/>`).join('')}</g>`;

let ids = 0;
/** A gradient from the top left to the bottom right (or straight down); gives its definition and its address. */
export function gradient([from, to], down = false) {
  const id = `g${(ids += 1)}`;
  const end = down ? 'x2="0" y2="1"' : 'x2="1" y2="1"';
  return {
    id,
    fill: `url(#${id})`,
    defs: `<linearGradient id="${id}" x1="0" y1="0" ${end}><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`,
  };
}

export const picture = (width, height, body, shows, more = {}) => ({ width, height, body, shows, ...more });

function badged(name, badge, { size, middle, ground }) {
  const main = symbol(name, { x: middle - size / 2, y: middle - size / 2, size });
  if (!badge) return main;
  // The badge sits in a gap of the tile's own colour at the lower right of the symbol.
  const at = middle + size * 0.3;
  const radius = size * 0.29;
  return `${main}<circle cx="${at}" cy="${at}" r="${radius}" fill="${ground}"/>${symbol(badge, { x: at - radius * 0.93, y: at - radius * 0.93, size: radius * 1.86 })}`;
}

/** A menu tile: a white symbol on a softly rounded square. */
export function tile(name, colour, shows, { badge, size = 56 } = {}) {
  const { fill, defs } = gradient(colours[colour]);
  const body = `${defs}<rect width="56" height="56" rx="17" fill="${fill}"/>${badged(name, badge, { size: 36, middle: 28, ground: colours[colour][1] })}`;
  return picture(size, size, `<g transform="scale(${size / 56})">${body}</g>`, shows);
}

/** A white symbol on a disc. */
export function disc(name, colour, shows, { size = 44, share = 0.6 } = {}) {
  const { fill, defs } = gradient(colours[colour]);
  const inner = size * share;
  const at = (size - inner) / 2;
  return picture(
    size,
    size,
    `${defs}<circle cx="${size / 2}" cy="${size / 2}" r="${size / 2}" fill="${fill}"/>${symbol(name, { x: at, y: at, size: inner })}`,
    shows,
  );
}

/** A symbol alone, in one colour, filling its box. */
export const flat = (name, size, fill, shows, weight = 'regular') =>
  picture(size, size, symbol(name, { size, fill, weight }), shows);

/** The pair of a bottom-bar tab. The set leaves room around its symbols, which a tab has no use for. */
export const tab = (key, name, shows) => {
  const drawn = (fill, weight) => symbol(name, { x: -1, y: -1, size: 30, fill, weight });
  return {
    [`tabBar/icon_48_${key}_sel`]: picture(28, 28, drawn(brand, 'fill'), `${shows}, chosen`),
    [`tabBar/icon_48_${key}_nor`]: picture(28, 28, drawn(grey.text, 'regular'), shows),
  };
};

export { brand };
