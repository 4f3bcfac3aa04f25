/*
 * Checks that the signing key decides whether the native service is asked for packages, and that
 * `install` passes it on.
 */
import settings from 'build-settings';
import { NativeModules } from 'react-native';

const service = { checkForUpdate: jest.fn(async () => null), install: jest.fn(async () => {}) };
NativeModules.HotUpdate = service;

test.each([
  ['', 0],
  ['public key', 1],
])('with the key "%s" the service is asked %d times, and checks packages by it', async (publicKey, asked) => {
  // The module reads the key once, as it loads, so each case needs a fresh copy that sees the
  // settings changed here.
  jest.resetModules();
  settings.hotUpdate.publicKey = publicKey;
  jest.doMock('build-settings', () => settings);
  const { hotUpdate } = require('./hotUpdate') as typeof import('./hotUpdate');
  await hotUpdate.checkForUpdate('channel');
  expect(service.checkForUpdate).toHaveBeenCalledTimes(asked);
  await hotUpdate.install('channel', '7', 'nextRestart');
  expect(service.install).toHaveBeenLastCalledWith('channel', '7', 'nextRestart', publicKey);
});
