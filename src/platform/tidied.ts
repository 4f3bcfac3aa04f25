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
    value.forEach((entry, place) => (value[place] = tidied(entry)));
  } else if (value && typeof value === 'object') {
    const record = value as Record<string, unknown>;
    for (const key of Object.keys(record)) {
      if (record[key] === null) delete record[key];
      else record[key] = tidied(record[key]);
    }
  }
  return value;
}
