/** Milliseconds that charts may keep a page from answering, the last of them not counted: nobody notices as many. */
const patience = 80;

const waiting = new Set<() => void>();
/** Of the present turn, while there is one. */
let end: number | undefined;

function begin(): number {
  setTimeout(next);
  return (end = performance.now() + patience);
}

function next(): void {
  end = undefined;
  if (!waiting.size) return;
  const until = begin();
  for (const draw of waiting) {
    if (performance.now() > until) return;
    waiting.delete(draw);
    draw();
  }
}

/**
 * Draws at once, unless charts that came with this one have taken long already: then the page answers first. Returns what
 * takes the order back.
 */
export function inTurn(draw: () => void): () => void {
  const until = end ?? begin();
  if (waiting.size || performance.now() > until) waiting.add(draw);
  else draw();
  return () => void waiting.delete(draw);
}
