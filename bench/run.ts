// npm run bench: ratios against a reference of the same run, in headless Chromium with the processor slowed.
import { launch } from '../e2e/browser.ts';
import { stopServers, type Figure, type Part } from './tools.ts';

const parts =
  'script start requests lists reader books home circle activities dues gatherings party campaign members charts tasks exams upload chat';
/** A part that hangs ends after so many minutes. */
const patience = 5;

const wanted = process.argv.slice(2);
const began = Date.now();
const missed: string[] = [];

function tell({ name, value, bound, unit = '' }: Figure): void {
  const isMet = value <= bound;
  const line = `${isMet ? 'ok  ' : 'MISS'} ${value.toFixed(2)}${unit} (at most ${bound}${unit})  ${name}`;
  console.log(line);
  if (!isMet) missed.push(line);
}

for (const part of parts.split(' ')) {
  if (wanted.length && !wanted.includes(part)) continue;
  const start = Date.now();
  console.log(`\n${part} ...`);
  const browser = await launch();
  const deadline = setTimeout(() => void browser.close(), patience * 60_000);
  try {
    const { measure }: Part = await import(`./${part}.ts`);
    for await (const figure of measure(browser)) tell(figure);
  } catch (error) {
    const line = `MISS ${part} broke off: ${error instanceof Error ? error.stack : error}`;
    console.log(line);
    missed.push(line);
  }
  clearTimeout(deadline);
  await browser.close();
  await stopServers();
  console.log(`  took ${Math.round((Date.now() - start) / 1000)} s`);
}

console.log(`\n${missed.length ? missed.join('\n') : 'All bounds are met'}`);
console.log(`${((Date.now() - began) / 60_000).toFixed(1)} minutes`);
process.exit(missed.length ? 1 : 0);
