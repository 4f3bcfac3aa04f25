/** A browser reports a click after each drag, and after a tap that a gesture has taken; that one reaches nothing. */
export function dropPress(): void {
  const drop = (event: Event) => event.stopPropagation();
  window.addEventListener('click', drop, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', drop, true), 50);
}

/** For what opens under a finger that still lies there: letting go isn't a press on it. */
export function dropHeldPress(): void {
  window.addEventListener('touchend', dropPress, { capture: true, once: true });
  window.addEventListener('touchstart', () => window.removeEventListener('touchend', dropPress, true), {
    capture: true,
    once: true,
  });
}
