/*
 * Draws the app's larger pictures as strings of SVG, which `picture` wraps with their size and a
 * description. The constants are drawn once, while the module loads; the functions draw anew at
 * each call, with the size, colour or symbol they are given. Small helpers give single shapes, and
 * a picture joins them in painting order, so what comes later covers what came before. A gradient
 * takes a fresh id from the counter in drawing.mjs, and its `defs` have to stand in the same body
 * as the shapes that use its `fill`.
 */
import { brand, colours, gradient, letters, picture, symbol, twoTone } from './drawing.mjs';

const circle = (cx, cy, r, fill, opacity = 1) =>
  `<circle cx="${cx}" cy="${cy}" r="${r}" fill="${fill}" opacity="${opacity}"/>`;
/**
 * The stroke lies half inside and half outside `r`, so the outer edge is at r + width / 2. In
 * `play` that is 22.2 + 0.8 = 23, just the radius of the dark disc beneath.
 */
const ring = (cx, cy, r, stroke, width, opacity = 1) =>
  `<circle cx="${cx}" cy="${cy}" r="${r}" fill="none" stroke="${stroke}" stroke-width="${width}" opacity="${opacity}"/>`;
const path = (d, fill, opacity = 1) => `<path d="${d}" fill="${fill}" opacity="${opacity}"/>`;
const box = (x, y, width, height, radius, fill, opacity = 1) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" opacity="${opacity}"/>`;
/**
 * Definition and rectangle come as one string, so the gradient cannot get lost on the way. It is
 * opaque and has to be the first piece of a body. Without `down` the colours run diagonally, by
 * the default of `gradient`.
 */
const ground = (width, height, stops, down) => {
  const { defs, fill } = gradient(stops, down);
  return `${defs}<rect width="${width}" height="${height}" fill="${fill}"/>`;
};
/**
 * x and y are the top left corner of the symbol's box, unlike the centre that `circle` takes:
 * plus(140, 24, 14) is centred on 147, 31.
 */
const plus = (x, y, size, fill, opacity = 1) => symbol('plus', { x, y, size, fill, opacity, weight: 'bold' });

/** Small coloured scraps, thrown over a card's head. */
const confetti = (pieces) =>
  pieces
    .map(
      ([x, y, turn, fill, long = 9]) =>
        `<rect x="${x}" y="${y}" width="${long}" height="4" rx="2" fill="${fill}" transform="rotate(${turn} ${x} ${y})"/>`,
    )
    .join('');

// Shared pieces of pages

export const arc = picture(375, 28, path('M0 0H375V2Q187.5 52 0 2Z', brand), 'foot of the red header', { exact: true });

/**
 * The triangle's box is centred on 25.5, 24 and so stands 1.5 to the right of the disc's centre,
 * on purpose of its coordinates: x is 13.5, not 12.
 */
export const play = picture(
  48,
  48,
  `${circle(24, 24, 23, '#000', 0.42)}${ring(24, 24, 22.2, '#fff', 1.6, 0.95)}${symbol('play', { x: 13.5, y: 12, size: 24 })}`,
  'on the cover of a video',
);

/**
 * `colour` has to be a key of `colours`; another one throws in `gradient`. The two pale discs lie
 * over each other, so the halo has two steps: 0.14 at the outer edge, and 1 - 0.86 * 0.8, about
 * 0.31, between the radii 32 and 40.
 */
export const result = (name, colour, shows) => {
  const { defs, fill } = gradient(colours[colour]);
  return picture(
    96,
    96,
    `${defs}${circle(48, 48, 48, colours[colour][0], 0.14)}${circle(48, 48, 40, colours[colour][0], 0.2)}${circle(48, 48, 32, fill)}${symbol(name, { x: 29, y: 29, size: 38, weight: 'bold' })}`,
    shows,
  );
};

/**
 * Without a `fill` the symbol comes out white, the default of `symbol`.
 */
export const sheet = (name, fill, shows) => picture(48, 48, symbol(name, { size: 48, fill }), shows);

/**
 * `place` counts from 1 and picks both the colours and the numeral: 2 takes the second row and
 * number-two. Only 1, 2 and 3 have a row; another number throws when the row is taken apart.
 */
export const medal = (place) => {
  const [light, deep, ribbon] = [
    ['#FFD967', '#F0A00C', '#E8453C'],
    ['#E3E8EF', '#9FABBB', '#5B93DC'],
    ['#F2BE94', '#C67B43', '#3AA896'],
  ][place - 1];
  // The ribbons are mirrored about x = 16 and reach down to y = 16, while the disc begins at 20.5
  // - 11 = 9.5. Painted after them, it hides their lower ends.
  const { defs, fill } = gradient([light, deep]);
  const name = ['number-one', 'number-two', 'number-three'][place - 1];
  return picture(
    32,
    32,
    `${defs}${path('M5 1H13L18 13L11 16Z', ribbon)}${path('M27 1H19L14 13L21 16Z', ribbon, 0.82)}${circle(16, 20.5, 11, fill)}${ring(16, 20.5, 8.6, '#fff', 1, 0.65)}${symbol(name, { x: 8.5, y: 13, size: 15, weight: 'bold' })}`,
    `medal for place ${place}`,
  );
};

// People and organisations without a picture of their own

export const head = (size) => {
  // The drawing is made on a grid of 120 and scaled as a whole: a size of 60 halves it. The
  // shoulders run to the lower edge, and the ground is a full square, so a round head has to be
  // cut out where it is shown.
  const { defs, fill } = gradient(['#FBD9D2', '#F1A79D'], true);
  return picture(
    size,
    size,
    `<g transform="scale(${size / 120})">${defs}<rect width="120" height="120" fill="${fill}"/>${circle(60, 48, 22, '#fff')}${path('M60 76C84 76 100 92 104 120H16C20 92 36 76 60 76Z', '#fff')}</g>`,
    'default head',
  );
};

export const organisationHead = picture(
  44,
  44,
  `${ground(44, 44, ['#FBD9D2', '#F1A79D'], true)}${symbol('buildings', { x: 8, y: 8, size: 28 })}`,
  'default picture of an organisation',
);

// The mark of the app: an open book under a star

const mark = `${symbol('star', { x: 27, y: 5, size: 26, fill: '#FFD65C' })}${symbol('book-open', { x: 12, y: 22, size: 56 })}`;

/**
 * Corner and mark scale together from a grid of 80: at size 40 the corner radius is 10 instead of
 * 20. In the mark, the boxes of star and book are both centred on x = 40, and the book is painted
 * over the star.
 */
export const logo = (size) => {
  const { defs, fill } = gradient(['#F65F50', '#D81E1F']);
  return picture(
    size,
    size,
    `<g transform="scale(${size / 80})">${defs}<rect width="80" height="80" rx="20" fill="${fill}"/>${mark}</g>`,
    "the app's logo",
  );
};

/**
 * The gold gradient colours a stroke here, not an area. The ring covers the radii 28 to 30, which
 * leaves a red rim of 4 outside it.
 */
export const brandLogo = (() => {
  const { defs, fill } = gradient(colours.gold);
  return picture(
    68,
    68,
    `${defs}${circle(34, 34, 34, brand)}${ring(34, 34, 29, fill, 2)}${symbol('handshake', { x: 14, y: 14, size: 40 })}`,
    'logo of the customer that the build is branded for',
  );
})();

/**
 * Four characters of 40 fill the width of 160 exactly, and 4 above and below make up the height of
 * 48. A longer title needs a smaller `size` or a wider picture, and its characters need outlines
 * in letters.json.
 */
export const brandTitle = picture(
  160,
  48,
  letters('同心党建', { y: 4, size: 40, fill: brand }),
  'title of the customer that the build is branded for',
);

// Sign-in

export const decorTopLeft = (() => {
  // The gradient spans the whole circle, also the part beyond the picture. The circle's box begins
  // at -68, -94 and is 208 wide, so the picture's corner already shows the colour about 39% of the
  // way from the first stop to the second.
  const soft = gradient(['#F9877A', '#FCE0DA']);
  return picture(
    180,
    150,
    `${soft.defs}<circle cx="36" cy="10" r="104" fill="${soft.fill}" opacity="0.5"/>${circle(4, 6, 72, '#F4625A', 0.55)}${ring(120, 96, 15, '#F9A59B', 5, 0.75)}${circle(160, 46, 5, '#F9C24A', 0.9)}`,
    'sign-in page, top left',
  );
})();

/**
 * Here the circle runs out over the right and lower edges, to 304 both ways, while its left and
 * top ends at 48 stay in view. The stops go from pale to deep, so the colour grows stronger
 * towards the corner.
 */
export const decorBottomRight = (() => {
  const soft = gradient(['#FDE7E1', '#F79A8C']);
  return picture(
    220,
    200,
    `${soft.defs}<circle cx="176" cy="176" r="128" fill="${soft.fill}" opacity="0.5"/>${circle(212, 196, 84, '#F4625A', 0.45)}${ring(54, 96, 11, '#F9C24A', 4, 0.75)}${circle(26, 150, 6, '#F9A59B', 0.8)}${circle(96, 34, 4, '#F4625A', 0.45)}`,
    'sign-in page, bottom right',
  );
})();

// Red headers

const headerShapes = (width, height) =>
  `${circle(width - 36, 18, 92, '#fff', 0.07)}${circle(width - 6, height - 10, 78, '#fff', 0.07)}${circle(28, height + 12, 86, '#fff', 0.06)}`;

export const mineHeader = picture(
  375,
  200,
  `${ground(375, 200, ['#EE4A40', '#DC1F22'])}${headerShapes(375, 200)}${symbol('star', { x: 232, y: 66, size: 132, opacity: 0.09, turn: -14 })}`,
  'header of 我的',
);

/**
 * The trophy reaches to 306 + 112 = 418, so the right 43 of its box lie outside the picture.
 */
export const pointsHeader = picture(
  375,
  240,
  `${ground(375, 240, ['#F0523F', '#DC1F22'])}${headerShapes(375, 240)}${symbol('trophy', { x: 306, y: 110, size: 112, opacity: 0.08, turn: 8 })}${symbol('star', { x: 344, y: 84, size: 20, opacity: 0.1, turn: 12 })}`,
  'header of the points pages',
);

/**
 * The colours and size are those of `mineHeader`, but `ground` is called again, so that the two
 * have gradient ids of their own and can stand in one document.
 */
export const pageHeader = picture(
  375,
  200,
  `${ground(375, 200, ['#EE4A40', '#DC1F22'])}${headerShapes(375, 200)}${symbol('buildings', { x: 240, y: 84, size: 124, opacity: 0.1 })}`,
  'header of the warning, branch and group pages',
);

// Home

export const signCalendar = (() => {
  // The days stand 9 apart. The second row has only its first one, as the disc at 30, 32 takes the
  // room of the others. The disc is painted last and cuts into two days of the upper row; its
  // white circle, 1.5 larger than the orange one, parts them.
  const { defs, fill } = gradient(colours.red);
  const day = (x, y, colour = '#F5B9AF') => box(x, y, 6, 5, 1.5, colour);
  return picture(
    44,
    44,
    `${defs}${box(4, 7, 36, 34, 7, '#FFE4DE')}<path d="M4 14a7 7 0 0 1 7-7h22a7 7 0 0 1 7 7v4H4Z" fill="${fill}"/>${box(12, 3, 4, 8, 2, '#B8151A')}${box(28, 3, 4, 8, 2, '#B8151A')}${day(10, 22)}${day(19, 22)}${day(28, 22)}${day(10, 30)}${circle(30, 32, 9.5, '#fff')}${circle(30, 32, 8, '#F5A623')}${symbol('check', { x: 24.5, y: 26.5, size: 11, weight: 'bold' })}`,
    'sign-in card, 学习签到',
  );
})();

/**
 * The radius of 15 is half the height, which makes the ends round. The picture holds no words;
 * they have to be set over it.
 */
export const signButton = (() => {
  const { defs, fill } = gradient(['#FF7A5C', '#E22829']);
  return picture(
    84,
    30,
    `${defs}<rect width="84" height="30" rx="15" fill="${fill}"/>`,
    'ground of the button 立即签到',
  );
})();

export const pointsCoin = (() => {
  const { defs, fill } = gradient(['#FFD660', '#F2A00D']);
  return picture(
    24,
    24,
    `${defs}${circle(12, 12, 11.5, fill)}${ring(12, 12, 9, '#fff', 1, 0.6)}${symbol('star', { x: 5, y: 4.7, size: 14 })}`,
    'points',
  );
})();

/**
 * The farther hills come first and the nearer ones over them. Both shapes run down to 196, so no
 * gap opens at the foot.
 */
export const bannerPlaceholder = picture(
  375,
  196,
  `${ground(375, 196, ['#F7F3F2', '#EFE6E4'], true)}${circle(292, 54, 20, '#fff', 0.9)}${path('M0 150L86 84L150 136L222 62L340 142L375 124V196H0Z', '#E6D8D5')}${path('M0 176L120 118L214 172L304 132L375 174V196H0Z', '#F4EBE9')}`,
  'home banner without a picture',
);

/** Behind the introduction of a share-circle board: dark text stands on it. */
export const boardBackground = (sky, far, near, shows) =>
  picture(
    375,
    131,
    `${ground(375, 131, sky, true)}${circle(318, 34, 17, '#fff', 0.75)}${path('M0 104L70 66L132 98L214 52L300 96L375 70V131H0Z', far)}${path('M0 122L96 96L188 124L286 98L375 120V131H0Z', near)}`,
    shows,
  );

/**
 * Both rows of hills are see-through white, so they add up where they overlap: 1 - 0.88 * 0.84 is
 * about 0.26.
 */
export const activityCover = picture(
  384,
  200,
  `${ground(384, 200, ['#F4705C', '#D81E1F'], true)}${circle(318, 52, 26, '#fff', 0.18)}${path('M0 158L92 96L166 146L236 78L352 150L384 132V200H0Z', '#fff', 0.12)}${path('M0 184L132 130L226 180L312 142L384 182V200H0Z', '#fff', 0.16)}`,
  'activity without a cover',
);

/**
 * Gives only the definition; the card has to name the id in its own `clip-path`. The id is made of
 * the height alone, so a change of height must be made there too (card440, card400), and cards
 * that share a document need different heights.
 */
const cardEdge = (width, height) =>
  `<clipPath id="card${height}"><rect width="${width}" height="${height}" rx="18"/></clipPath>`;

/**
 * The red head has the same curve as the gold one but lies 6 higher, which leaves a gold rim of 6.
 * The tails of the medal come before its disc, which covers their upper ends. The lotus flowers
 * stand out over both sides, at -26 and 370, and the clip path trims them.
 */
export const anniversaryCard = (() => {
  const red = gradient(['#F25A48', '#D81E1F'], true);
  const gold = gradient(['#FFDE7A', '#F2A619'], true);
  return picture(
    343,
    440,
    `${cardEdge(343, 440)}${red.defs}${gold.defs}<g clip-path="url(#card440)">
    ${box(0, 0, 343, 440, 0, '#FFF9F1')}
    <path d="M0 0H343V104Q171.5 168 0 104Z" fill="${gold.fill}"/><path d="M0 0H343V98Q171.5 162 0 98Z" fill="${red.fill}"/>
    ${circle(46, 20, 58, '#fff', 0.07)}${circle(306, 64, 66, '#fff', 0.07)}
    ${confetti([
      [52, 62, 30, '#FFD65C'],
      [84, 30, -25, '#fff'],
      [108, 78, 60, '#FFB199'],
      [236, 26, 40, '#FFD65C'],
      [268, 76, -30, '#fff'],
      [296, 40, 15, '#FFB199'],
      [132, 22, 10, '#FFD65C', 6],
      [212, 84, 75, '#fff', 6],
    ])}
    <path d="M146 104L136 158L158 146L164 112ZM197 104L207 158L185 146L179 112Z" fill="#C9181B"/>
    ${circle(171.5, 84, 44, gold.fill)}${ring(171.5, 84, 36, '#fff', 2, 0.75)}${symbol('star', { x: 142.5, y: 54, size: 58 })}
    ${symbol('flower-lotus', { x: -26, y: 352, size: 116, fill: '#F7CFC0', opacity: 0.5 })}${symbol('flower-lotus', { x: 254, y: 352, size: 116, fill: '#F7CFC0', opacity: 0.5 })}
    </g>`,
    'anniversary card; its text stands on the pale part, from 170 down, 24 in from the sides',
  );
})();

/**
 * The closing sign is only drawn. Its centre, 317, 26, is the middle of the 52 by 52 square in the
 * corner, so moving it means moving the area that answers a tap. The white disc under the cake
 * ends at 184, above the text.
 */
export const birthdayCard = (() => {
  const sky = gradient(['#FF9A76', '#F0594B'], true);
  const balloon = (x, y, size, fill, turn) => symbol('balloon', { x, y, size, fill, turn });
  return picture(
    343,
    400,
    `${cardEdge(343, 400)}${sky.defs}<g clip-path="url(#card400)">
    ${box(0, 0, 343, 400, 0, '#FFF8F4')}
    <path d="M0 0H343V150Q257 186 171.5 164T0 158Z" fill="${sky.fill}"/>
    ${circle(40, 30, 62, '#fff', 0.09)}${circle(290, 120, 60, '#fff', 0.09)}
    ${balloon(28, 34, 76, '#FFD65C', -10)}${balloon(82, 18, 54, '#fff', 6)}${balloon(244, 44, 70, '#FFE3D6', 10)}
    ${confetti([
      [140, 26, 30, '#fff'],
      [164, 44, -30, '#FFD65C'],
      [206, 24, 60, '#FFD65C'],
      [232, 42, 10, '#fff', 6],
      [22, 122, 45, '#fff', 6],
      [310, 112, -40, '#FFD65C'],
    ])}
    ${circle(171.5, 128, 56, '#fff')}${twoTone('cake', { x: 129.5, y: 83, size: 84, line: '#E8453C', area: '#FFD9C9' })}
    ${symbol('gift', { x: 18, y: 330, size: 60, fill: '#FBD8CB', opacity: 0.8, turn: -8 })}${symbol('confetti', { x: 266, y: 328, size: 62, fill: '#FBD8CB', opacity: 0.8 })}
    ${circle(317, 26, 12, '#000', 0.16)}${symbol('x', { x: 310, y: 19, size: 14, weight: 'bold' })}
    </g>`,
    'birthday card; text from 200 down, the closing sign lies in the top right 52 by 52',
  );
})();

// Version page and update dialog

export const versionFoot = picture(
  375,
  352,
  `${path('M0 150Q94 90 188 134T375 108V352H0Z', '#FDECE8')}
  ${symbol('buildings', { x: 34, y: 112, size: 120, fill: '#F9D3CC' })}${symbol('building-apartment', { x: 214, y: 118, size: 104, fill: '#F9D3CC' })}${symbol('tree', { x: 148, y: 164, size: 66, fill: '#F6C1B8' })}${symbol('tree', { x: 310, y: 160, size: 60, fill: '#F6C1B8' })}
  ${path('M0 226Q110 176 210 216T375 196V352H0Z', '#FBD9D2')}${path('M0 288Q120 236 236 272T375 262V352H0Z', '#F9CDC5')}`,
  'foot of the version page',
);

/**
 * Only the upper corners are round. The white wave comes last and runs to 147, one past the
 * height, so that no red line is left where the white below begins.
 */
export const updateHeader = (() => {
  const red = gradient(['#FF8A66', '#E22829']);
  return picture(
    322,
    146,
    `${red.defs}<path d="M0 16a16 16 0 0 1 16-16H306a16 16 0 0 1 16 16V146H0Z" fill="${red.fill}"/>
    ${circle(161, 58, 74, '#fff', 0.08)}${circle(161, 58, 52, '#fff', 0.1)}
    ${symbol('cloud', { x: 26, y: 52, size: 64, opacity: 0.4 })}${symbol('cloud', { x: 232, y: 34, size: 72, opacity: 0.4 })}${symbol('cloud', { x: 62, y: 12, size: 32, opacity: 0.22 })}
    ${symbol('star', { x: 98, y: 22, size: 14, fill: '#FFD65C' })}${symbol('star', { x: 216, y: 20, size: 11, fill: '#FFD65C' })}${symbol('star', { x: 212, y: 86, size: 9, fill: '#FFD65C' })}
    ${symbol('rocket-launch', { x: 117, y: 16, size: 88 })}
    ${path('M0 124Q80 100 161 122T322 114V146H0Z', '#fff', 0.35)}${path('M0 136Q90 112 178 130T322 128V147H0Z', '#fff')}`,
    'head of the update dialog; white follows below',
  );
})();

// Empty pages: one big symbol on a soft ground

export const empty = (name, shows, badge) =>
  picture(
    180,
    140,
    `${path('M24 74C20 38 52 14 90 16S164 36 160 76S128 122 90 122S28 110 24 74Z', '#FBEFEC')}
    <ellipse cx="90" cy="122" rx="52" ry="6" fill="#F5E3DF"/>
    ${twoTone(name, { x: 44, y: 24, size: 92, line: '#E79A92', area: '#fff' })}
    ${badge ? `${circle(122, 96, 22, '#FBEFEC')}${twoTone(badge, { x: 101, y: 75, size: 42, line: '#E2685E', area: '#fff' })}` : ''}
    ${circle(34, 40, 4, '#F7C9C1')}${circle(152, 98, 3, '#F7C9C1')}${plus(140, 24, 14, '#F3B1A7')}${plus(20, 92, 10, '#F3B1A7')}`,
    shows,
  );
