import { NativeEventEmitter, NativeModules } from 'react-native';
import type { HostEvent } from './host.types';

/** Hears what the host's own screens tell the app, some with a record as JSON text; answers how to stop. */
export function onHostEvent(event: HostEvent, listener: (json?: string) => void): () => void {
  if (!NativeModules.RTModule) return () => {};
  const subscription = new NativeEventEmitter(NativeModules.RTModule).addListener(event, listener);
  return () => subscription.remove();
}
