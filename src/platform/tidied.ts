const isRow = (entry: unknown) => typeof entry === 'object' && !Array.isArray(entry);

/**
 * Servers write as null what a record doesn't have. Here it is missing, at every depth, so that a default stands in for
 * it, and so are rows that a list of records lacks. Where an entry's place tells what it is, as with the values of a
 * chart, it keeps that. Sums lose what adding has left behind their last place: 99.89999999999999 is 99.9. Changes the
 * record or list that it is given.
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
    for (let place = 0; place < value.length; place++) tidyAt(value, place);
  } else if (value && typeof value === 'object') {
    for (const name of Object.keys(value)) tidyAt(value as Record<string, unknown>, name);
  }
  return value;
}

/** Most are texts, which stay: replies may hold thousands. */
function tidyAt(holder: any, key: string | number): void {
  const entry = holder[key];
  if (typeof entry === 'number') {
    if (!Number.isInteger(entry)) holder[key] = tidied(entry);
  } else if (entry === null) {
    if (!Array.isArray(holder)) delete holder[key];
  } else if (typeof entry === 'object') tidied(entry);
}
