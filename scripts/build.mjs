// npm run build:web, npm run build:android. SETTINGS names a customer's settings file; CUSTOMER=none builds for no customer.
import fs from 'node:fs';
import { bin, install } from './tools.mjs';

const [target = 'web', output] = process.argv.slice(2);
install();

if (target === 'web') {
  const folder = output ?? (process.env.CUSTOMER === 'none' ? 'dist/web-any-customer' : 'dist/web');
  bin('expo/bin/cli', ['export', '--platform', 'web', '--output-dir', folder], {
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
  });
} else {
  const folder = output ?? 'dist/android';
  fs.mkdirSync(folder, { recursive: true });
  const bundle = `${folder}/index.android.bundle`;
  bin(
    'expo/bin/cli',
    ['export:embed', '--platform', 'android', '--dev', 'false', '--minify', 'true', '--entry-file', 'index.ts'].concat([
      '--bundle-output',
      bundle,
      '--assets-dest',
      `${folder}/res`,
    ]),
    { env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' } },
  );
}
