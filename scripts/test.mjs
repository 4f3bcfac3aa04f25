// npm test: everything, on a fresh clone too. npm test -- types | lint | unit | android | development | e2e
// runs one of them alone.
import { spawn } from 'node:child_process';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { env, install, installBrowser, isFresh } from './tools.mjs';

const only = process.argv[2];
install();

const total = { passed: 0, failed: 0 };
const outcomes = [];
/** Seconds and name of each test. */
const times = [];

/** Runs one step and prints what it said when it ends, so that steps side by side stay readable. */
function step(name, args, options = {}) {
  const began = Date.now();
  return new Promise((resolve) => {
    const child = spawn(process.execPath, args, { env: { ...env, CI: '1', NO_COLOR: '1', ...options.env } });
    let said = '';
    child.stdout.on('data', (text) => (said += text));
    child.stderr.on('data', (text) => (said += text));
    child.on('close', (code) => {
      const count = (pattern) => [...said.matchAll(pattern)].reduce((sum, [, number]) => sum + Number(number), 0);
      total.passed += count(/^(?:Tests:.*?|ℹ pass |# pass )(\d+)(?: passed.*)?$/gm);
      total.failed += count(/^(?:Tests:.*?|ℹ fail |# fail )(\d+)(?: failed.*)?$/gm);
      for (const [, test, time, unit] of said.matchAll(/^\s*[✔✓] (.+?) \(([\d.]+) ?(ms|s)\)$/gm)) {
        times.push([Number(time) / (unit === 'ms' ? 1000 : 1), test]);
      }
      const seconds = ((Date.now() - began) / 1000).toFixed(1);
      console.log(`\n=== ${name}: ${code === 0 ? 'ok' : 'FAILED'}, ${seconds} s`);
      if (code !== 0 || options.show) console.log(said.trimEnd());
      outcomes.push(code === 0);
      resolve(code === 0);
    });
  });
}

const tool = (file, ...args) => [path.join('node_modules', file), ...args];
/** A test that waits for ever ends with its file, and says so. */
const longest = '--test-timeout=600000';
const nodeTests = (...files) => ['--import', 'tsx', '--test', '--test-reporter=spec', longest, ...files];
const testsIn = (folder) =>
  fs
    .readdirSync(folder)
    .filter((file) => file.endsWith('.test.ts'))
    .map((file) => `${folder}/${file}`);
/** Each of them keeps more than one processor busy. */
const atOnce = `--test-concurrency=${Math.ceil(os.availableParallelism() * 0.75)}`;

const steps = {
  types: () => step('Types', tool('typescript/bin/tsc', '-p', '.')),
  lint: () => step('Lint', tool('oxlint/bin/oxlint', '--type-aware')),
  unit: () =>
    step('Unit and component tests', tool('jest/bin/jest.js', '--forceExit', '--verbose', '--maxWorkers=50%')),
  /** Each bundle once, one after the other: the bundler takes several processors by itself. */
  async bundles(...wanted) {
    const builds = {
      android: ['dist/android/index.android.bundle', 'Android bundle', ['scripts/build.mjs', 'android']],
      web: ['dist/web/index.html', 'Web app', ['scripts/build.mjs', 'web', 'dist/web']],
      anyCustomer: [
        'dist/web-any-customer/index.html',
        'Web app for any customer',
        ['scripts/build.mjs', 'web', 'dist/web-any-customer'],
        { env: { CUSTOMER: 'none' } },
      ],
    };
    for (const name of wanted.length ? wanted : Object.keys(builds)) {
      const [output, title, ...build] = builds[name];
      if (!isFresh(output) && !(await step(title, ...build))) return false;
    }
    return true;
  },
  android: () => step('Android bundle in the stand-in host', nodeTests(atOnce, ...testsIn('host'))),
  /** `npm start`, as a newcomer has it: its bundler takes several processors, too. */
  development: () => step('Development server', nodeTests(...testsIn('e2e/development'))),
  async e2e() {
    const { endpoint, close } = await openBrowser();
    try {
      return await step('Flows in the browser', nodeTests(atOnce, ...testsIn('e2e')), {
        env: { BROWSER_WS: endpoint },
      });
    } finally {
      await close();
    }
  },
};

/** One browser for all flows. */
async function openBrowser() {
  const { tsImport } = await import('tsx/esm/api');
  const { serveBrowser } = await tsImport('../e2e/browser.ts', import.meta.url);
  return serveBrowser();
}

if (!only || only === 'e2e' || only === 'development') installBrowser();
if (only === 'android') {
  if (await steps.bundles('android')) await steps.android();
} else if (only === 'e2e') {
  if (await steps.bundles('web', 'anyCustomer')) await steps.e2e();
} else if (only) await steps[only]();
else {
  await Promise.all([steps.types(), steps.lint()]);
  const [, built] = await Promise.all([steps.unit(), steps.bundles()]);
  // The flows measure time: they have the processors to themselves.
  await steps.development();
  if (built) {
    await steps.android();
    await steps.e2e();
  }
  console.log('\nThe slowest tests, in seconds:');
  for (const [time, name] of times.toSorted(([one], [other]) => other - one).slice(0, 10)) {
    console.log(`  ${time.toFixed(1).padStart(5)}  ${name}`);
  }
}
console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exit(outcomes.every(Boolean) ? 0 : 1);
