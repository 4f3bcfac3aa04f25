/*
 * Fills `portraits`, which maps picture names to finished pictures, while the module loads. An
 * entry of `types` holds a name, a symbol and a key of `colours`: the name goes into the headings,
 * and all three go into the figures. The loops at the end join the types with the kinds of member
 * and with the genders, giving eight times three headings and eight times four figures besides the
 * two fixed pictures.
 */
import { brand, colours, gradient, letters, picture, symbol, twoTone } from './drawing.mjs';

// The yearly portrait poster: eight types of people, drawn as figures and named in headings.
const types = {
  llx: ['理论型', 'book-open-text', 'red'],
  cxx: ['创新型', 'lightbulb', 'orange'],
  yzx: ['原则型', 'shield-check', 'blue'],
  fdx: ['奋斗型', 'mountains', 'coral'],
  wsx: ['务实型', 'wrench', 'teal'],
  xxx: ['学习型', 'graduation-cap', 'blue'],
  fzx: ['法制型', 'scales', 'gold'],
  fwx: ['服务型', 'hand-heart', 'red'],
};
/**
 * The keys become part of the picture names; the values follow the type's name in the heading, so
 * their length counts towards its width.
 */
const members = { dy: '党员', ybdy: '预备党员', jjqn: '积极青年' };

// Two densities are enough for soft pictures this large; a third would double the set's size.
const scales = [1, 2];

/**
 * Five characters are 160 wide and begin at x = 80; seven are 224 wide and begin at 48. The
 * ornaments begin 46 outside the text, so seven characters are the most that fit into 320.
 */
const heading = (text) => {
  const width = text.length * 32;
  const x = (320 - width) / 2;
  // `turn` is 1 or -1, a mirroring and not an angle. `at` is the outer end on both sides, and the
  // diamond points to the text.
  const side = (at, turn) =>
    `<g transform="translate(${at} 20) scale(${turn} 1)"><rect width="26" height="2" y="-1" rx="1" fill="#F2A619"/><rect x="30" y="-3" width="6" height="6" fill="${brand}" transform="rotate(45 33 0)"/></g>`;
  return picture(
    320,
    40,
    `${side(x - 46, 1)}${letters(text, { x, y: 4, size: 32, fill: brand })}${side(x + width + 46, -1)}`,
    text,
  );
};

const skin = '#FFDCC6';
const dark = '#43363C';

/**
 * Each pair is the hair behind the body and the hair over the face; `figure` paints them at
 * different moments. The man has nothing behind.
 */
const hair = {
  man: [
    '',
    `<path d="M86 94C80 50 106 42 128 45C156 42 166 66 158 94C156 84 153 78 148 73C130 80 110 77 98 70C91 77 88 85 86 94Z" fill="${dark}"/>`,
  ],
  woman: [
    `<path d="M78 100C74 31 170 31 166 100C167 124 172 138 164 152H80C72 138 77 124 78 100Z" fill="${dark}"/>`,
    `<path d="M86 94C86 58 112 50 130 52C122 74 106 88 86 94ZM130 52C150 54 158 70 158 94C144 88 133 74 130 52Z" fill="${dark}"/>`,
  ],
};

/** A friendly half figure in a round field, with the sign of its type. Young activists wear a pullover, members a jacket. */
function figure(gender, [name, sign, colour], young) {
  // `light` and `deep` shade the clothes and the disc of the sign, so a figure's colour is changed
  // in `types` alone.
  const [light, deep] = colours[colour];
  const field = gradient(['#FFFFFF', light], true);
  const cloth = gradient([light, deep], true);
  const [behind, front] = hair[gender];
  // Painted after the neck, which it partly covers. Only a man who is not `young` gets the tie.
  const wear = young
    ? `<path d="M98 146Q122 172 146 146L152 152Q122 186 92 152Z" fill="#fff" opacity="0.85"/>`
    : `<path d="M102 148L122 200L142 148Z" fill="#fff"/><path d="M102 146L88 160L122 208L116 176ZM142 146L156 160L122 208L128 176Z" fill="${deep}"/>${gender === 'man' ? `<path d="M117 164H127L125 172L129 192L122 202L115 192L119 172Z" fill="${brand}"/>` : ''}`;
  // Back hair, body, neck and clothes are clipped to the round field; the head follows outside the
  // clip, then the front hair and the features, and last the sign over the shoulder. The clip
  // path's id is the field gradient's with a "c" added, such as g5c, so it is unique in each
  // figure and never equals a gradient's id.
  return picture(
    245,
    253,
    `${field.defs}${cloth.defs}<clipPath id="${field.id}c"><circle cx="122" cy="130" r="112"/></clipPath>
    <circle cx="122" cy="130" r="118" fill="#fff" opacity="0.7"/><circle cx="122" cy="130" r="112" fill="${field.fill}" opacity="0.55"/>
    ${symbol('sparkle', { x: 30, y: 62, size: 34, fill: '#fff' })}${symbol('star', { x: 184, y: 64, size: 24, fill: '#fff' })}
    <g clip-path="url(#${field.id}c)">${behind}
    <path d="M30 253C32 190 62 160 104 148H140C182 160 212 190 214 253Z" fill="${cloth.fill}"/>
    <path d="M108 118H136V148Q122 164 108 148Z" fill="#F6C6AC"/>${wear}</g>
    <circle cx="87" cy="98" r="7" fill="${skin}"/><circle cx="157" cy="98" r="7" fill="${skin}"/>
    <path d="M87 84C87 58 157 58 157 84V100C157 122 140 134 122 134S87 122 87 100Z" fill="${skin}"/>${front}
    <circle cx="109" cy="99" r="3.4" fill="${dark}"/><circle cx="135" cy="99" r="3.4" fill="${dark}"/>
    <circle cx="101" cy="109" r="6" fill="#FF9C8C" opacity="0.4"/><circle cx="143" cy="109" r="6" fill="#FF9C8C" opacity="0.4"/>
    <path d="M113 113Q122 121 131 113" fill="none" stroke="#C4594E" stroke-width="2.6" stroke-linecap="round"/>
    <circle cx="196" cy="200" r="38" fill="#fff"/><circle cx="196" cy="200" r="33" fill="${cloth.fill}"/>${symbol(sign, { x: 174, y: 178, size: 44 })}`,
    `${name}, ${gender === 'man' ? '男' : '女'}${young ? ', 积极青年' : ''}`,
    { scales },
  );
}

const backdrop = (() => {
  const sky = gradient(['#FFE3D8', '#FFFAF5'], true);
  return picture(
    375,
    760,
    `${sky.defs}<rect width="375" height="760" fill="${sky.fill}"/>
    <circle cx="346" cy="36" r="92" fill="#fff" opacity="0.4"/><circle cx="14" cy="214" r="74" fill="#fff" opacity="0.4"/>
    <path d="M0 664Q96 620 196 654T375 640V760H0Z" fill="#FDE3DA"/><path d="M0 712Q120 672 236 704T375 694V760H0Z" fill="#FBD3C8"/>`,
    'ground of the portrait poster',
    { scales },
  );
})();

/**
 * Passes no `scales`, unlike the backdrop and the figures, so the picture carries no such field.
 */
const none = picture(
  275,
  275,
  `<circle cx="137" cy="132" r="112" fill="#FBEFEC"/><ellipse cx="137" cy="232" rx="74" ry="8" fill="#F5E3DF"/>
  ${twoTone('identification-badge', { x: 57, y: 50, size: 160, line: '#E79A92', area: '#fff' })}
  <circle cx="44" cy="66" r="6" fill="#F7C9C1"/><circle cx="240" cy="176" r="5" fill="#F7C9C1"/>${symbol('plus', { x: 222, y: 38, size: 22, fill: '#F3B1A7', weight: 'bold' })}`,
  'no portrait yet',
);

export const portraits = { 'DJPortrait/hx_bg_icon': backdrop, 'DJPortrait/pornulldata': none };
// For llx and dy this gives DJPortrait/llx_dy_title_icon with the text 理论型党员.
for (const [code, type] of Object.entries(types)) {
  for (const [kind, member] of Object.entries(members)) {
    portraits[`DJPortrait/${code}_${kind}_title_icon`] = heading(type[0] + member);
  }
  // The figures do not follow `members`: `_icon` wears the jacket and `_icon1` the pullover, so
  // there are two per gender for the three kinds of heading.
  for (const gender of ['man', 'woman']) {
    portraits[`DJPortrait/${code}_${gender}_icon`] = figure(gender, type, false);
    portraits[`DJPortrait/${code}_${gender}_icon1`] = figure(gender, type, true);
  }
}
