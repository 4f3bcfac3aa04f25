/*
 * Puts a `measure` function on window once the environment is set up, for the bench to call from
 * outside. One call runs six chunks of 50 requests each way and returns the two sums in
 * milliseconds.
 */
import { useEffect } from 'react';
import { Text } from 'react-native';
import { getBaseConfig, init } from '../../src/core/environment';
import { request } from '../../src/core/request/request';

const chunks = 6;
const count = 50;
const path = '/api/setting/bykey?key=none';

/**
 * The same calls through the app's request layer and through the browser alone, four at a time in both, and by turns, so
 * that both meet the same machine.
 */
async function measure(): Promise<{ own: number; bare: number }> {
  const address = getBaseConfig() + path;
  const headers = {
    Accept: 'application/json',
    'Content-Type': 'application/json',
    Platform: 'android',
    'Client-Version': '2.1.0',
    Authorization: 'no_token',
    spareTire: 'no_token',
  };
  const own = async () => {
    // All 50 calls go to the request layer at once, so any queueing is its own. A failed call
    // becomes undefined, or Promise.all would stop waiting at the first failure.
    const calls = Array.from({ length: count }, () => request(path, { method: 'GET' }).catch(() => {}));
    await Promise.all(calls);
  };
  const bare = async () => {
    let left = count;
    const worker = async () => {
      // Four workers share `left`. No await stands between test and decrement, so exactly 50
      // fetches start.
      while (left-- > 0) await (await fetch(address, { headers })).json();
    };
    await Promise.all(Array.from({ length: 4 }, worker));
  };
  const time = async (run: () => Promise<void>) => {
    const began = performance.now();
    await run();
    return performance.now() - began;
  };
  const taken = { own: 0, bare: 0 };
  for (let chunk = 0; chunk < chunks; chunk++) {
    // Odd chunks begin with own, even ones with bare: three leads each.
    if (chunk % 2) taken.own += await time(own);
    taken.bare += await time(bare);
    if (chunk % 2 === 0) taken.own += await time(own);
  }
  return taken;
}

export default function Requests() {
  useEffect(() => {
    void init().then(() => Object.assign(window, { measure }));
  }, []);
  return <Text>ready</Text>;
}
