/*
 * Carries events from the page's overlays to the app over one `EventTarget`. Dispatch is
 * synchronous, and an event raised before anyone listens is lost.
 */
import type { HostEvent } from './host.types';

const events = new EventTarget();

export function onHostEvent(event: HostEvent, listener: (json?: string) => void): () => void {
  // A `CustomEvent` without detail holds null, which listeners don't expect.
  const hear = (raised: Event) => listener((raised as CustomEvent<string | undefined>).detail ?? undefined);
  events.addEventListener(event, hear);
  return () => events.removeEventListener(event, hear);
}

/** What the stand-ins of the host's screens tell the app. */
export const raiseHostEvent = (event: HostEvent, json?: string): void =>
  void events.dispatchEvent(new CustomEvent(event, { detail: json }));
