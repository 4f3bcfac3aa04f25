// npm test: everything, on a fresh clone too. npm test -- unit | android | e2e runs one of them alone.
import { spawn } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';
import { env, install, isFresh, run } from './tools.mjs';

const only = process.argv[2];
install();

/** A browser and Chinese letters for the flows, where the machine has none and lets us install them. */
function installBrowser() {
  const has = (name) => process.env.PATH.split(path.delimiter).some((folder) => fs.existsSync(path.join(folder, name)));
  const browser = process.env.CHROMIUM || ['chromium', 'chromium-browser', 'google-chrome', 'chrome'].some(has);
  const letters = ['/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc', '/System/Library/Fonts/PingFang.ttc'];
  const missing = [
    ...(browser ? [] : ['chromium']),
    ...(letters.some((file) => fs.existsSync(file)) || !has('apt-get') ? [] : ['fonts-noto-cjk']),
  ];
  if (!missing.length) return;
  if (!has('apt-get') || process.getuid?.() !== 0) {
    if (browser) return;
    console.error('The flows need Chromium: install it, or name it in CHROMIUM.');
    process.exit(1);
  }
  console.log(`Installing ${missing.join(' and ')} ...`);
  run('apt-get', ['update', '-qq'], { stdio: ['ignore', 'ignore', 'inherit'] });
  const quiet = { ...env, DEBIAN_FRONTEND: 'noninteractive' };
  run('apt-get', ['install', '-y', '-qq', ...missing], { stdio: ['ignore', 'ignore', 'inherit'], env: quiet });
}

const total = { passed: 0, failed: 0 };
const outcomes = [];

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
      const seconds = ((Date.now() - began) / 1000).toFixed(1);
      console.log(`\n=== ${name}: ${code === 0 ? 'ok' : 'FAILED'}, ${seconds} s`);
      if (code !== 0 || options.show) console.log(said.trimEnd());
      outcomes.push(code === 0);
      resolve(code === 0);
    });
  });
}

const tool = (file, ...args) => [path.join('node_modules', file), ...args];
const nodeTests = (...files) => ['--import', 'tsx', '--test', '--test-reporter=spec', ...files];
const flows = () =>
  fs
    .readdirSync('e2e')
    .filter((file) => file.endsWith('.test.ts'))
    .map((file) => `e2e/${file}`);

const steps = {
  types: () => step('Types', tool('typescript/bin/tsc', '-p', '.')),
  lint: () => step('Lint', tool('oxlint/bin/oxlint', '--type-aware')),
  unit: () => step('Unit and component tests', tool('jest/bin/jest.js', '--forceExit', '--maxWorkers=50%')),
  async android() {
    const built =
      isFresh('dist/android/index.android.bundle') || (await step('Android bundle', ['scripts/build.mjs', 'android']));
    return built && step('Android bundle in the stand-in host', nodeTests('host/android.test.ts'));
  },
  async e2e() {
    installBrowser();
    const builds = [
      ['dist/web', {}],
      ['dist/web-any-customer', { CUSTOMER: 'none' }],
    ];
    for (const [folder, customer] of builds) {
      if (isFresh(`${folder}/index.html`)) continue;
      if (!(await step(`Web app in ${folder}`, ['scripts/build.mjs', 'web', folder], { env: customer }))) return false;
    }
    return step('Flows in the browser', nodeTests('--test-concurrency=4', ...flows()));
  },
};

if (only) await steps[only]();
else {
  installBrowser();
  await Promise.all([steps.types(), steps.lint()]);
  // The bundler and Jest share the processors; the flows come when both are done, since they measure time.
  await Promise.all([steps.unit(), steps.android()]);
  await steps.e2e();
}
console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exit(outcomes.every(Boolean) ? 0 : 1);
