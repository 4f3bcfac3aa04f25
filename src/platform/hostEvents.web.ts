import type { HostEvent } from './host.types';

const events = new EventTarget();

export function onHostEvent(event: HostEvent, listener: () => void): () => void {
  events.addEventListener(event, listener);
  return () => events.removeEventListener(event, listener);
}

/** What the stand-ins of the host's screens tell the app. */
export const raiseHostEvent = (event: HostEvent): void => void events.dispatchEvent(new Event(event));
