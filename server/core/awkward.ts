// Makes replies as real servers word them: null for what a record doesn't have, some numbers as texts, some rows twice,
// and in each list a row that has only what it must have. The same ones whenever they are asked for.
import { readdirSync, readFileSync } from 'node:fs';
import { hash } from './random';

type Row = Record<string, unknown>;

/** Names of the fields that the app's types never leave out. */
let demanded: Set<string> | undefined;
function readTypes(): Set<string> {
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) =>
    /\b(api|types)\.ts$/.test(file),
  );
  const texts = files.map((file) => readFileSync(`src/${file}`, 'utf8'));
  return new Set(texts.flatMap((text) => [...text.matchAll(/(?:^|[{;,(]) *(\w+): /gm)].map(([, name]) => name!)));
}
/** No row goes without these, nor without what it is called or, in a form, answers. */
const isDemanded = (name: string) =>
  /name$|^(key|additionalProp)\d+$/i.test(name) || (demanded ??= readTypes()).has(name);

const isRow = (value: unknown): value is Row =>
  !!value && typeof value === 'object' && Object.getPrototypeOf(value) === Object.prototype;
/** One in so many, by chance of its name. */
const isOneOf = (share: number, name: string) => hash(name) % share === 0;

function asSent(value: unknown, path: string): unknown {
  if (Array.isArray(value)) return value.map((one) => asSent(one, path));
  if (!isRow(value)) return value ?? null;
  return Object.fromEntries(
    Object.entries(value).map(([name, part]) => [
      name,
      typeof part === 'number' && isOneOf(4, `${path} ${name}`) ? String(part) : asSent(part, path),
    ]),
  );
}

/** The first rows are seen most, and stay whole. */
const firstRows = 3;

/** A list whose rows can be told apart. */
function listAsSent(rows: unknown, path: string): unknown {
  if (!Array.isArray(rows) || !rows.every((row): row is Row => isRow(row) && row.id !== undefined)) return rows;
  const names = [...new Set(rows.flatMap(Object.keys))];
  const chances = rows.map(({ id }, place) => (place < firstRows ? Infinity : hash(String(id))));
  const bare = rows.length > firstRows ? chances.indexOf(Math.min(...chances)) : -1;
  return rows.flatMap((row, place) => {
    const has = (name: string) => place !== bare || isDemanded(name);
    const sent = Object.fromEntries(names.map((name) => [name, has(name) ? (row[name] ?? null) : null]));
    return place === 1 && isOneOf(3, path) ? [sent, sent] : [sent];
  });
}

/** What a server sends for `data`, which stays as it is, where the app has asked for this path. */
export function awkward(data: unknown, path: string): unknown {
  const sent = asSent(data, path);
  return isRow(sent) && sent.records ? { ...sent, records: listAsSent(sent.records, path) } : listAsSent(sent, path);
}
