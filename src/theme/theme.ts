/**
 * The one table from which every widget and page takes its colours, sizes and spaces. What only one area knows stands in
 * a `look.ts` of that area.
 */
export const themeVars = {
  color_brand: '#E22829',
  color_brand_pale: '#F29A97',
  color_text_base: '#333333',
  color_text_black: '#000000',
  color_text_dark_gray: '#666666',
  /** Hints, and what is disabled: small facts in it can't be read by everybody. */
  color_text_light_grey: '#b1b4bb',
  /** Facts that stay in the background. */
  color_text_grey: '#999999',
  color_status_yellow: '#FF9E00',
  color_status_green: '#52BA2B',
  /** A tag for what is dealt with (the standard of `StatusTag`), and one for what still waits. */
  color_tag_done: '#63CCA1',
  color_tag_waiting: '#F39927',
  color_fill: '#ffffff',
  color_fill_base: '#f5f5f5',
  color_border: '#f5f5f5',
  /** Frames of cards and fields, lines inside them. */
  color_line: '#EDEFF4',
  /** Between a bar and the page. */
  color_bar_line: '#e5e5e5',
  /** What is off or not chosen. */
  color_off: '#d5d8dd',
  /** Where something is still to come. */
  color_place: '#f0f0f0',
  /** Over a page that waits behind a dialog. */
  color_shade: 'rgba(0,0,0,0.4)',
  /** Under white text that lies on a picture. */
  color_on_picture: 'rgba(0,0,0,0.5)',
  /** The ground under what plays. */
  color_stage: '#080C20',
  /** Of what lies over the page without dimming it. */
  shadow: '0 2px 12px rgba(0,0,0,0.2)',
  /** The points of a year, alone on a page's head. */
  font_size_total: 40,
  /** Titles as large as those of the sign-in pages. */
  font_size_display: 26,
  /** Numbers that a card is about. */
  font_size_figure: 22,
  font_size_nav_heading: 18,
  font_size_heading: 17,
  /** Long texts, whether read or typed. */
  font_size_reading: 16,
  font_size_base: 14,
  font_size_caption: 14,
  font_size_caption_sm: 12,
  font_size_subhead: 12,
  /** Counts and marks in a coloured box. */
  font_size_badge: 11,
  space_xs: 4,
  space_sm: 6,
  space_md: 8,
  space_lg: 12,
  space_xl: 16,
  radius_xs: 2,
  radius_sm: 4,
  /** Most lines of a list row's title and subtitle. */
  numberOfLines: 12,
} as const;

/** A soft edge, in the style of a text that its ground would swallow: white on a pale colour, as in tags. */
export const letterEdge = {
  textShadowColor: 'rgba(0,0,0,0.7)',
  textShadowOffset: { width: 0, height: 0 },
  textShadowRadius: 2,
} as const;

/** Texts by what they are for: `name: { ...themeText.title, flex: 1 }`. */
export const themeText = {
  /** Names a row, a card or a part of a page. */
  title: { fontSize: themeVars.font_size_heading, color: themeVars.color_text_base },
  /** Long texts, whether read or typed. */
  reading: { fontSize: themeVars.font_size_reading, lineHeight: 24, color: themeVars.color_text_base },
  body: { fontSize: themeVars.font_size_base, color: themeVars.color_text_base },
  /** Explains what stands above it. */
  secondary: { fontSize: themeVars.font_size_base, color: themeVars.color_text_dark_gray },
  /** Dates, sources, counts, labels of figures. */
  fact: { fontSize: themeVars.font_size_caption_sm, color: themeVars.color_text_dark_gray },
  /** May be overlooked: what a field is for, the end of a list. */
  hint: { fontSize: themeVars.font_size_caption_sm, color: themeVars.color_text_light_grey },
} as const;
