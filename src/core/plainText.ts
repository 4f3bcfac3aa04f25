/** What editors write in place of signs that HTML knows otherwise, or that no keyboard has. */
const signs: Record<string, string> = {
  nbsp: ' ',
  ensp: ' ',
  emsp: ' ',
  amp: '&',
  lt: '<',
  gt: '>',
  quot: '"',
  apos: "'",
  ldquo: '“',
  rdquo: '”',
  lsquo: '‘',
  rsquo: '’',
  middot: '·',
  bull: '•',
  hellip: '…',
  ndash: '–',
  mdash: '—',
  times: '×',
};

const signOf = (whole: string, name: string): string => {
  if (!name.startsWith('#')) return signs[name] ?? whole;
  const code = Number(name.replace(/^#x?/i, (start) => (start.length > 1 ? '0x' : '')));
  return code <= 0x10ffff ? String.fromCodePoint(code) : whole;
};

/** What an introduction or a page of others says, on one line. */
export const plainText = (html?: string): string =>
  (html ?? '')
    .replace(/<(style|script|iframe)\b[\s\S]*?<\/\1\s*>/gi, '')
    .replace(/<[^>]*>/g, '')
    .replaceAll('>', ' ')
    .replace(/&(#\d+|#x[\da-f]+|[a-z]+);/gi, signOf)
    .replace(/\s+/g, ' ')
    .replace('!', '')
    .replace('！', '')
    .trim();
