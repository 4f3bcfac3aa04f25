// What the scripts share. Only Node's own modules: this runs before anything is installed.
import { spawn, spawnSync } from 'node:child_process';
import fs from 'node:fs';
import { createRequire } from 'node:module';
import net from 'node:net';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = path.dirname(path.dirname(fileURLToPath(import.meta.url)));
process.chdir(root);

export const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_DOTENV: '1', BROWSER: 'none' };

/** Runs a program to its end; a failure ends the script with its code. */
export function run(command, args, options = {}) {
  const { status, error } = spawnSync(command, args, { stdio: 'inherit', env, ...options });
  if (error) console.error(error.message);
  if (status !== 0) process.exit(status ?? 1); // none where it was killed
}

export const bin = (file, args, options) => run(process.execPath, [path.join('node_modules', file), ...args], options);

export const start = (file, args, options = {}) =>
  spawn(process.execPath, [path.join('node_modules', file), ...args], {
    stdio: ['ignore', 'inherit', 'inherit'],
    env,
    ...options,
  });

/** Installs the packages when they are missing or older than the lock file. */
export function install() {
  const lock = fs.readFileSync('package-lock.json', 'utf8');
  const mark = 'node_modules/.installed-lock';
  if (fs.existsSync(mark) && fs.readFileSync(mark, 'utf8') === lock) return;
  console.log('Installing packages ...');
  run('npm ci --no-audit --no-fund', [], { shell: true }); // on Windows only a shell finds npm
  fs.writeFileSync(mark, lock);
}

/** Ends the script where its settings would make no sound build. */
export function checkSettings() {
  const { settingsFile, settingsFaults } = createRequire(import.meta.url)('../settings');
  const faults = settingsFaults();
  if (!faults.length) return;
  console.error([`The settings in ${settingsFile()} can't be built with:`, ...faults].join('\n  '));
  process.exit(1);
}

/** Where the server answers, as PORT says. */
export function ownPort() {
  const port = Number(process.env.PORT || 8090);
  if (Number.isInteger(port) && port >= 0 && port < 65536) return port;
  console.error(`PORT names no port: ${process.env.PORT}`);
  process.exit(1);
}

/** Whoever asks listens there only seconds later, so each is answered once. */
const answered = new Set();

/** A port that is free, and stays so: one of those that no system gives to connections by itself. */
export async function freePort() {
  for (;;) {
    const port = 20_000 + Math.floor(Math.random() * 10_000);
    if (answered.has(port)) continue;
    answered.add(port);
    const probe = net.createServer();
    const isFree = await new Promise((resolve) => {
      probe.once('error', () => resolve(false)).listen(port, '127.0.0.1', () => resolve(true));
    });
    probe.close();
    if (isFree) return port;
  }
}

/** A browser and Chinese letters for the flows, where a Linux machine has none and lets us install them. */
export function installBrowser() {
  if (process.platform !== 'linux') return; // others have letters, and Edge or Chrome
  const has = (name) => process.env.PATH.split(path.delimiter).some((folder) => fs.existsSync(path.join(folder, name)));
  const withoutWindow = 'chromium-headless-shell'; // does the flows with half the work
  const names = [withoutWindow, 'chromium', 'chromium-browser', 'google-chrome', 'chrome'];
  const browser = process.env.CHROMIUM || names.some(has);
  const hasLetters = fs.existsSync('/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc') || !has('apt-get');
  if (browser && hasLetters) return;
  if (!has('apt-get') || process.getuid() !== 0) {
    if (browser) return;
    console.error('The flows need Chromium: install it, or name it in CHROMIUM.');
    process.exit(1);
  }
  run('apt-get', ['update', '-qq'], { stdio: ['ignore', 'ignore', 'inherit'] });
  const isKnown = spawnSync('apt-cache', ['show', withoutWindow]).stdout?.length;
  const missing = [
    ...(browser ? [] : [isKnown ? withoutWindow : 'chromium']),
    ...(hasLetters ? [] : ['fonts-noto-cjk']),
  ];
  console.log(`Installing ${missing.join(' and ')} ...`);
  const quiet = { ...env, DEBIAN_FRONTEND: 'noninteractive' };
  run('apt-get', ['install', '-y', '-qq', ...missing], { stdio: ['ignore', 'ignore', 'inherit'], env: quiet });
}

/** The newest change among the app's own files. */
function newest(folder) {
  let latest = 0;
  for (const entry of fs.readdirSync(folder, { withFileTypes: true })) {
    const file = path.join(folder, entry.name);
    latest = Math.max(latest, entry.isDirectory() ? newest(file) : fs.statSync(file).mtimeMs);
  }
  return latest;
}

const folders = ['src', 'settings', 'assets', 'public'];
const files = ['index.ts', 'index.web.ts', 'metro.config.js', 'babel.config.js', 'app.json', 'package-lock.json'];

/** Whether a build is newer than all that it is made from. */
export const isFresh = (output) =>
  fs.existsSync(output) &&
  fs.statSync(output).mtimeMs >
    Math.max(
      ...folders.map(newest),
      ...files.map((file) => fs.statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0),
    );
