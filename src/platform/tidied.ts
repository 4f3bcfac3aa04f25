const isRow = (entry: unknown) => typeof entry === 'object' && !Array.isArray(entry);

/**
 * Before 1970 they have a minus, before 2001 twelve digits. Days around New Year 1970 have fewer still: they end in zeros,
 * other than seconds or a day and hour written together.
 */
export const milliseconds = /^-?(\d{11,13}|\d{2,5}0{5})$/;

type Kind = 'text' | 'time' | 'count' | 'other';
/** The texts that are numbers, by what a field holds. */
const numbers: Partial<Record<Kind, RegExp>> = { time: milliseconds, count: /^-?(\d+|\d*\.\d+)(e[+-]?\d+)?$/i };

function readKind(name: string): Kind {
  if (/(name|title|phone|phoneNum)$/i.test(name)) return 'text';
  if (/(At|Date|Time)$|^(dateOf.*|birthday|time|now|ts)$/.test(name)) return 'time';
  return /(Count|Num|Total|Score)$|^(current|total|pages|size|count|score)$/.test(name) ? 'count' : 'other';
}

/** Replies have thousands of fields, and few names. */
const kinds = new Map<string, Kind>();
function kindOf(name: string): Kind {
  let kind = kinds.get(name);
  if (!kind) kinds.set(name, (kind = readKind(name)));
  return kind;
}

/**
 * Servers write as null what a record doesn't have. Here it is missing, at every depth, so that a default stands in for
 * it, and so are rows that a list of records lacks. Where an entry's place tells what it is, as with the values of a
 * chart, it keeps that. Sums lose what adding has left behind their last place: 99.89999999999999 is 99.9.
 *
 * Some servers write numbers as texts and texts as numbers. Here names, titles and phone numbers are texts, times and
 * counts numbers, and missing where they are empty. Only the name of a field tells which it is: ids look like times, too.
 *
 * Changes the record or list that it is given.
 */
export function tidied<T>(value: T): T;
export function tidied(value: unknown): unknown {
  if (typeof value === 'number') return Number.isInteger(value) ? value : Number(value.toPrecision(15));
  if (Array.isArray(value)) {
    if (value.includes(null) && value.every(isRow)) {
      const rows = value.filter((row) => row !== null);
      value.length = 0;
      for (const row of rows) value.push(row);
    }
    for (let place = 0; place < value.length; place++) {
      const entry: unknown = value[place];
      if (entry !== null && typeof entry !== 'string') value[place] = tidied(entry);
    }
  } else if (value && typeof value === 'object') {
    for (const name of Object.keys(value)) tidyField(value as Record<string, unknown>, name);
  }
  return value;
}

function tidyField(record: Record<string, unknown>, name: string): void {
  const value = record[name];
  if (value === null) delete record[name];
  else if (typeof value === 'object') tidied(value);
  else if (typeof value === 'number') {
    if (kindOf(name) === 'text') record[name] = String(tidied(value));
    else if (!Number.isInteger(value)) record[name] = tidied(value);
  } else if (typeof value === 'string') {
    if (value > ':') return; // begins with no digit, as most texts
    const pattern = numbers[kindOf(name)];
    if (pattern && !value) delete record[name];
    else if (pattern?.test(value)) record[name] = tidied(Number(value));
  }
}
