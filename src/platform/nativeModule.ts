import { NativeModules } from 'react-native';

/**
 * A module that the native host offers under a name. Looked up at each call, so that a missing module fails the
 * call that needs it and never the start of the app. docs/host.md lists them all.
 */
export function nativeModule<T extends object>(name: string): T {
  return new Proxy({} as T, {
    get(_target, operation) {
      if (typeof operation !== 'string') return undefined;
      return (...args: unknown[]) => {
        const found = NativeModules[name]?.[operation];
        if (!found) throw new Error(`The host offers no ${name}.${operation}`);
        return found(...args);
      };
    },
  });
}
