/** Milliseconds that charts may keep a page from answering. */
const patience = 50;

const waiting = new Set<() => void>();
/** When the first of the charts that came together was drawn. */
let began: number | undefined;

function next(): void {
  const [draw] = waiting;
  if (!draw) {
    began = undefined;
    return;
  }
  setTimeout(next);
  waiting.delete(draw);
  draw();
}

/**
 * Draws at once, unless charts that came with this one have taken long already: then one follows after the other, and the
 * page answers in between. Returns what takes the order back.
 */
export function inTurn(draw: () => void): () => void {
  if (began === undefined) {
    began = performance.now();
    setTimeout(next);
  }
  if (waiting.size || performance.now() - began > patience) waiting.add(draw);
  else draw();
  return () => void waiting.delete(draw);
}
