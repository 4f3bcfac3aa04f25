// Runs in Hermes: starts the app, signs in and opens every page.
import { boot } from '../standIn.ts';
import { openPages, signIn } from '../visit.ts';
import { tell } from './machine.ts';

async function walk(script: string): Promise<string[]> {
  const phone = await boot((globals) => {
    Object.assign(globalThis, globals, { global: globalThis });
    return () => (0, eval)(script); // oxlint-disable-line no-eval
  });
  await signIn(phone, 'secretary');
  return [...phone.faults, ...(await openPages(phone))];
}

/** Node calls it by name. */
Object.assign(globalThis, {
  start(script: string) {
    walk(script).then(
      (wrong) => tell({ wrong }),
      (error) => tell({ wrong: [String(error?.stack ?? error)] }),
    );
  },
});
