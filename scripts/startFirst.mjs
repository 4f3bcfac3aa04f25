/*
 * Rewrites a bundle in place, following dependencies from the `__r` calls at its end. Modules
 * reached that way stay at the top. The others move into a one-shot global function, set before
 * those calls so that it exists when they run.
 */
import fs from 'node:fs';

const mark = '@@signedInPart';

/**
 * Puts the modules that only signed-in users need into one function, which src/app/signedInPart.ts runs. The engine then
 * passes over them at the start, however many there are.
 */
export function startFirst(file) {
  const script = fs.readFileSync(file, 'utf8');
  const begin = script.indexOf('\n__d(') + 1;
  const end = script.lastIndexOf('\n__r(', script.lastIndexOf('\n__r(') - 1) + 1;
  const modules = new Map();
  for (const text of script.slice(begin, end).split(/\n(?=__d\()/)) {
    // The list may hold null, which the later match for digits drops: `[4,null,7]` needs 4 and 7.
    const [, id, needs] = /,(\d+),\[((?:\d+|null|,)*)\]\);\s*$/.exec(text) ?? [];
    if (id === undefined) throw new Error(`Unlike any module of the bundler: ${text.slice(-200)}`);
    modules.set(id, { text, needs: needs.match(/\d+/g) ?? [] });
  }
  const doors = [...modules].filter(([, { text }]) => text.includes(mark));
  if (doors.length !== 1) throw new Error(`${mark} stands in ${doors.length} modules of ${file}`);
  const [[door]] = doors;

  const first = new Set();
  const queue = [...script.slice(end).matchAll(/__r\((\d+)\)/g)].map(([, id]) => id);
  while (queue.length) {
    const id = queue.pop();
    if (first.has(id)) continue;
    first.add(id);
    // The door's own needs aren't followed, so they wait in the function unless another path
    // reaches them.
    if (id !== door) queue.push(...modules.get(id).needs);
  }
  const part = (wanted) => [...modules].flatMap(([id, { text }]) => (first.has(id) === wanted ? [text.trimEnd()] : []));
  const rest = `globalThis['${mark}']=function(){delete globalThis['${mark}'];\n${part(false).join('\n')}\n};`;
  fs.writeFileSync(file, [script.slice(0, begin) + part(true).join('\n'), rest, script.slice(end)].join('\n'));
}
