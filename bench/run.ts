// npm run bench: ratios against a reference of the same run, in headless Chromium with the processor slowed.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createInterface } from 'node:readline';
import { launch } from '../e2e/browser.ts';
import { build, stopServers, type Figure, type Part } from './tools.ts';

/** The longest first, so that both lanes end together. */
const parts =
  'party tasks reader requests activities books home members campaign charts circle gatherings start lists upload chat exams script dues'.split(
    ' ',
  );
/** They mostly wait, for delays and for what moves: two at once seldom slow each other. */
const lanes = 2;
/** A part that hangs ends after so many minutes. */
const patience = 5;

function tell({ name, value, bound, unit = '' }: Figure): boolean {
  const isMet = value <= bound;
  console.log(`${isMet ? 'ok  ' : 'MISS'} ${value.toFixed(2)}${unit} (at most ${bound}${unit})  ${name}`);
  return isMet;
}

/** Measures a part in this process, and answers whether all its bounds are met. */
async function measurePart(part: string): Promise<boolean> {
  const browser = await launch();
  const deadline = setTimeout(() => void browser.close(), patience * 60_000);
  let isMet = true;
  try {
    const { measure }: Part = await import(`./${part}.ts`);
    for await (const figure of measure(browser)) isMet = tell(figure) && isMet;
  } catch (error) {
    isMet = false;
    console.log(`MISS broke off: ${error instanceof Error ? error.stack : error}`);
  }
  clearTimeout(deadline);
  await browser.close();
  await stopServers();
  return isMet;
}

/** Measures a part in a process of its own, and answers its lines that tell of a miss. */
async function follow(part: string): Promise<string[]> {
  const began = Date.now();
  const child = spawn(process.execPath, [...process.execArgv, process.argv[1]!, part], {
    env: { ...process.env, BENCH_BUILT: 'yes' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const ended = once(child, 'exit');
  const missed: string[] = [];
  for await (const text of createInterface(child.stdout)) {
    const line = `${part.padEnd(10)}  ${text}`;
    console.log(line);
    if (text.startsWith('MISS')) missed.push(line);
  }
  const [code] = await ended;
  if (code !== 0 && !missed.length) missed.push(`${part.padEnd(10)}  MISS ended with ${code}`);
  console.log(`${part.padEnd(10)}  took ${Math.round((Date.now() - began) / 1000)} s`);
  return missed;
}

const wanted = process.argv.slice(2);
if (wanted.length === 1) process.exit((await measurePart(wanted[0]!)) ? 0 : 1);

const began = Date.now();
for (const app of ['app', 'empty', 'pages', 'parts']) build(app);
for (const app of ['app', 'empty', 'pages']) build(app, 'android');
const waiting = wanted.length ? wanted : parts;
const doubtful: string[] = [];
const lane = async () => {
  for (let part = waiting.shift(); part; part = waiting.shift()) if ((await follow(part)).length) doubtful.push(part);
};
await Promise.all(Array.from({ length: lanes }, lane));
const missed: string[] = [];
if (doubtful.length) console.log(`\nOnce more, each alone: ${doubtful.join(' ')}`);
for (const part of doubtful) missed.push(...(await follow(part)));
console.log(`\n${missed.length ? missed.join('\n') : 'All bounds are met'}`);
console.log(`${((Date.now() - began) / 60_000).toFixed(1)} minutes`);
process.exit(missed.length ? 1 : 0);
