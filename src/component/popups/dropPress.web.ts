/** A browser reports a click after each drag, and after a tap that a gesture has taken; that one reaches nothing. */
export function dropPress(): void {
  const drop = (event: Event) => event.stopPropagation();
  window.addEventListener('click', drop, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', drop, true), 50);
  // A popup that closes gives the focus back, and the browser would scroll to a button that lies out of sight by then.
  if (document.activeElement instanceof HTMLButtonElement) document.activeElement.blur();
}

/** For what opens under a finger that still lies there: letting go isn't a press on it. */
export function dropHeldPress(): void {
  window.addEventListener('touchend', dropPress, { capture: true, once: true });
  window.addEventListener('touchstart', () => window.removeEventListener('touchend', dropPress, true), {
    capture: true,
    once: true,
  });
}
