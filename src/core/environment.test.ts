/*
 * Checks which customer record the app works with after a start, a hot update or a change of
 * customer. `start` loads the environment module afresh with a chosen build number and server,
 * then runs `init`. AsyncStorage is the one thing that outlives these starts, so tests use it to
 * play the part of an earlier run; it is emptied before each test.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

const shipped = 'APP_CONFIG_CACHE_KEY';

/** Starts the module anew, as a run of the app does. */
async function start(buildNumber: string, server?: string) {
  // The record in force and `namesCustomer` live in module variables, which only a fresh load
  // resets. The mocks below must be in place before `./environment` is required.
  jest.resetModules();
  jest.doMock('../platform/deviceInfo', () => ({ deviceInfo: { buildNumber } }));
  // Hands the fresh modules the same store that the tests fill and read.
  jest.doMock('@react-native-async-storage/async-storage', () => AsyncStorage);
  if (server) {
    const sample = jest.requireActual('../../settings/sample.json');
    const pro = { ...sample.environments.pro, server, appName: 'REPLACE_APP_NAME' };
    jest.doMock('build-settings', () => ({ ...sample, environments: { pro } }));
  }
  const environment = require('./environment') as typeof import('./environment');
  await environment.init();
  return environment;
}

beforeEach(() => AsyncStorage.clear());

test('the build that shipped with this bundle keeps its record for later bundles', async () => {
  const { getConfig, isResign } = await start('933', 'http://built/dj/');
  expect(getConfig().server).toBe('http://built/dj');
  expect(isResign()).toBe(true);
  // Not compared exactly: the record is stored before `getConfig` takes the "/" off its end.
  expect(JSON.parse((await AsyncStorage.getItem(shipped))!).server).toContain('http://built/dj');
});

test('a later bundle works with the record of its native build, unless that is damaged', async () => {
  // Build 900 differs from bundle version 933, so `init` looks for this record instead of writing
  // its own.
  await AsyncStorage.setItem(shipped, JSON.stringify({ server: 'http://native', cid: '5' }));
  expect((await start('900', 'http://REPLACE')).getBaseConfig()).toBe('http://native');
  await AsyncStorage.setItem(shipped, '{broken');
  const { getConfig, isResign, appName } = await start('900', 'http://REPLACE');
  expect(getConfig().server).toBe('http://REPLACE');
  expect(isResign()).toBe(false);
  expect(appName()).toBe('Pavona');
});

test('only the same customer is taken from the store', async () => {
  const { setConfigFromStorage, getBaseConfig } = await start('933', 'http://built');
  await AsyncStorage.setItem('AppConfigKey', JSON.stringify({ server: 'http://six/', cid: '6' }));
  expect(await setConfigFromStorage('7')).toBeNull();
  expect(await setConfigFromStorage('6')).toMatchObject({ cid: '6' });
  expect(getBaseConfig()).toBe('http://six');
});

test('a start that is tried again still belongs to no customer, whichever has been found meanwhile', async () => {
  const { init, setConfig, getConfig, isResign } = await start('933', 'http://REPLACE');
  // The server no longer holds "REPLACE", so deciding anew in the second `init` would make
  // `isResign` true; the first decision has to stand.
  setConfig({ ...getConfig(), server: 'http://found', cid: '6' });
  await init();
  expect(isResign()).toBe(false);
});
