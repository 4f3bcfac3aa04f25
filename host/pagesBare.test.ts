import fs from 'node:fs';
import { openEveryPage } from './sweep.ts';

/** Every field that the app knows of a reply, as servers send those that they have nothing for: null, or 0 for no. */
const fields = fs
  .readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => /(^|[\\/])(api|types)\.ts$/.test(file))
  .flatMap((file) => [...fs.readFileSync(`src/${file}`, 'utf8').matchAll(/(?:^|[{;,(]) *(\w+)\??: (boolean)?/gm)])
  .map(([, name, isYesOrNo]) => [name, isYesOrNo ? 0 : null]);
const nothing = Object.fromEntries(fields);

const records = [{ id: '1' }, { ...nothing, id: '2' }];
openEveryPage('when records hold nothing but their id, and null for all else', {
  body: { success: true, data: { ...nothing, id: '1', records, total: 2 } },
});
