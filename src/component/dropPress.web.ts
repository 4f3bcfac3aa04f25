/** A browser reports a click after each drag, and after a tap that a gesture has taken; that one reaches nothing. */
export function dropPress(): void {
  const drop = (event: Event) => event.stopPropagation();
  window.addEventListener('click', drop, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', drop, true), 50);
}
