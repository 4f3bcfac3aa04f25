// Takes pictures of pages at phone size. See "Looking at pages" in ARCHITECTURE.md.
import fs from 'node:fs';
import { bin, install, installBrowser, isFresh } from './tools.mjs';

install();
installBrowser();
const build = 'dist/web-any-customer';
const lock = 'dist/.look-lock';
fs.mkdirSync('dist', { recursive: true });
// Several people may look at once: one builds, the others wait for it.
for (let waited = 0; ; waited++) {
  if (isFresh(`${build}/index.html`)) break;
  try {
    fs.closeSync(fs.openSync(lock, 'wx'));
  } catch {
    if (waited > 240 || Date.now() - (fs.statSync(lock, { throwIfNoEntry: false })?.mtimeMs ?? 0) > 120_000)
      fs.rmSync(lock, { force: true });
    await new Promise((resolve) => setTimeout(resolve, 500));
    continue;
  }
  process.on('exit', () => fs.rmSync(lock, { force: true }));
  const began = new Date();
  bin('expo/bin/cli', ['export', '--platform', 'web', '--output-dir', `${build}.next`], {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, CUSTOMER: 'none', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
  });
  fs.rmSync(build, { recursive: true, force: true });
  fs.renameSync(`${build}.next`, build);
  fs.utimesSync(`${build}/index.html`, began, began);
  fs.rmSync(lock, { force: true });
  break;
}
bin('tsx/dist/cli.mjs', ['e2e/look.ts', ...process.argv.slice(2)]);
