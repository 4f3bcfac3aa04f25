// npm run build:web, npm run build:android. SETTINGS names a customer's settings file; CUSTOMER=none builds for no customer.
import fs from 'node:fs';
import { createRequire } from 'node:module';
import { startFirst } from './startFirst.mjs';
import { bin, checkSettings, env, install, run } from './tools.mjs';

const [target = 'web', output] = process.argv.slice(2);
install();
checkSettings();
const options = { env: { ...env, CI: '1' } };

if (target === 'web') {
  const folder = output ?? (process.env.CUSTOMER === 'none' ? 'dist/web-any-customer' : 'dist/web');
  bin('expo/bin/cli', ['export', '--platform', 'web', '--output-dir', folder], options);
} else {
  const folder = output ?? 'dist/android';
  fs.mkdirSync(folder, { recursive: true });
  const script = `${folder}/index.android.bundle`;
  const compiled = `${folder}/index.android.hbc`;
  process.on('exit', (code) => code && fs.rmSync(script, { force: true })); // half a build isn't taken for a fresh one
  bin(
    'expo/bin/cli',
    ['export:embed', '--platform', 'android', '--dev', 'false', '--minify', 'true', '--entry-file', 'index.ts'].concat([
      '--bundle-output',
      script,
      '--assets-dest',
      `${folder}/res`,
    ]),
    options,
  );
  if (process.env.BENCH !== 'empty') startFirst(script);
  if (process.env.BENCH) process.exit(); // it measures the script itself
  // The phone's own engine starts sooner with what it has compiled before.
  if (process.platform === 'linux' && process.arch !== 'x64') {
    fs.rmSync(compiled, { force: true });
    console.warn(
      '\nNo index.android.hbc: Hermes has no compiler for this machine. With the script alone phones start slower.',
    );
  } else {
    const system = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' }[process.platform];
    const compiler = `node_modules/hermes-compiler/hermesc/${system}/hermesc`;
    run(compiler, ['-O', '-w', '-emit-binary', '-out', compiled, script]);
  }

  const require = createRequire(import.meta.url);
  const { updateServer } = require(require('../settings').settingsFile()).environments.pro;
  if (!/^https:/i.test(updateServer)) {
    console.warn(
      `\nWARNING: this build finds its server at ${updateServer}, without https. Whoever can answer for that address gets every login: use it for trying things out only.`,
    );
  }
}
