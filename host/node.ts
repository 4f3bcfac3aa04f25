// Node in the place of the phone's engine.
import fs from 'node:fs';
import vm from 'node:vm';
import type { Engine } from './standIn.ts';

const scripts = new Map<string, vm.Script>();

/** As on the phone, the script has been compiled before the app starts. */
function compiled(bundle: string): vm.Script {
  const known = scripts.get(bundle) ?? new vm.Script(fs.readFileSync(bundle, 'utf8'), { filename: bundle });
  scripts.set(bundle, known);
  return known;
}

/** What Node knows, or will with its next version, and Hermes doesn't. A call of it would pass here and end the app there. */
const forget = new vm.Script(`{
  const typed = Object.getPrototypeOf(Int8Array.prototype);
  const iterators = Object.getPrototypeOf(Object.getPrototypeOf([].values()));
  const unknown = [
    [Array, ['fromAsync']],
    [Array.prototype, ['toSorted']],
    [typed, ['toSorted', 'toReversed', 'with']],
    [Object, ['groupBy']],
    [Map, ['groupBy']],
    [RegExp, ['escape']],
    [iterators, Object.getOwnPropertyNames(iterators)],
    [globalThis, ['Iterator', 'structuredClone', 'FinalizationRegistry', 'TextDecoder']],
  ];
  for (const [owner, names] of unknown) for (const name of names) delete owner[name];
  const clock = performance; // the app puts its own in its place
  const began = Date.now() - clock.now();
  Date.now = () => Math.round(began + clock.now());
}`);

export const node =
  (bundle: string): Engine =>
  (globals) => {
    globals.global = globals.globalThis = globals;
    globals.HermesInternal = { hasPromise: () => true }; // or the app would bring a Promise of its own
    const script = compiled(bundle);
    const context = vm.createContext(globals);
    forget.runInContext(context);
    return () => script.runInContext(context);
  };
