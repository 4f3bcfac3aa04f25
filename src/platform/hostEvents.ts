import { NativeEventEmitter, NativeModules } from 'react-native';
import type { HostEvent } from './host.types';

/** Hears what the host's own screens tell the app; answers how to stop. */
export function onHostEvent(event: HostEvent, listener: () => void): () => void {
  if (!NativeModules.RTModule) return () => {};
  const subscription = new NativeEventEmitter(NativeModules.RTModule).addListener(event, listener);
  return () => subscription.remove();
}
