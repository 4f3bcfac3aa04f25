const isRow = (entry: unknown) => typeof entry === 'object' && !Array.isArray(entry);

/**
 * Servers write as null what a record doesn't have. Here it is missing, at every depth, so that a default stands in for
 * it, and so are rows that a list of records lacks. Where an entry's place tells what it is, as with the values of a
 * chart, it keeps that. Changes the value that it is given.
 */
export function withoutNulls<T>(value: T): T {
  if (Array.isArray(value)) {
    if (value.includes(null) && value.every(isRow)) {
      const rows = value.filter((row) => row !== null);
      value.length = 0;
      for (const row of rows) value.push(row);
    }
    value.forEach(withoutNulls);
  } else if (value && typeof value === 'object') {
    const record = value as Record<string, unknown>;
    for (const key of Object.keys(record)) {
      if (record[key] === null) delete record[key];
      else withoutNulls(record[key]);
    }
  }
  return value;
}
