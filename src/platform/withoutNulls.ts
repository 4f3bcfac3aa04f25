/**
 * Servers write as null what a record doesn't have. Here it is missing, at every depth, so that a default stands in for
 * it. Entries of lists keep their places. Changes the value that it is given.
 */
export function withoutNulls<T>(value: T): T {
  if (Array.isArray(value)) value.forEach(withoutNulls);
  else if (value && typeof value === 'object') {
    const record = value as Record<string, unknown>;
    for (const key of Object.keys(record)) {
      if (record[key] === null) delete record[key];
      else withoutNulls(record[key]);
    }
  }
  return value;
}
