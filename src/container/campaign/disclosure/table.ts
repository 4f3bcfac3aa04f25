interface Cell {
  label?: string;
  text: string;
}

function textOf(value: unknown): string {
  if (value === null || value === undefined) return '';
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

/** The cells of a table that an item's text holds; nothing when the text is none. What isn't a record is one cell. */
export function cellsOf(txt?: string): Cell[] | undefined {
  let table: unknown;
  try {
    table = JSON.parse(txt ?? '');
  } catch {
    return undefined;
  }
  if (!table || typeof table !== 'object' || Array.isArray(table)) return [{ text: textOf(table) }];
  return Object.entries(table).map(([label, value]) => ({ label, text: textOf(value) }));
}
