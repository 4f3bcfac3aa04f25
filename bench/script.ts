// How long the phone's script takes, in the stand-in host.
import type { Browser } from 'playwright-core';
import { node } from '../host/node.ts';
import { onServer } from '../host/phone.ts';
import { boot } from '../host/standIn.ts';
import { build, ratio, serve, type Figures } from './tools.ts';

const rounds = 40;
const signIn = '请输入登录名';

/**
 * The last line puts the global fetch back, and it runs when the consumer asks for more after the
 * fourth figure, so the generator has to be read to its end.
 */
export async function* measure(_browser: Browser): Figures {
  const server = await serve();
  const send = globalThis.fetch;
  // `send` was taken beforehand because a replacement that called globalThis.fetch would call
  // itself without end.
  globalThis.fetch = (input, options) => send(onServer(String(input), server), options);

  const bundle = (name: string) => `${build(name, 'android')}/index.android.bundle`;
  // The three builds run here, before the first round, so their time is in no figure.
  const [app, empty, many] = [bundle('app'), bundle('empty'), bundle('pages')];
  // Both helpers return a function that boots anew in each round, so no round goes on with the
  // host of the one before.
  const evaluation = (file: string) => async () => (await boot(node(file))).evaluated;
  const way = (file: string, text: string) => async () => (await boot(node(file))).firstSight(text);

  // This makes 41 pairs of runs, of which the first is dropped. The median of the other 40 is the
  // 21st in order.
  const script = await ratio(rounds, evaluation(app), evaluation(empty));
  console.log(
    `  evaluating the script ${script.value.toFixed(0)} ms, an empty app's ${script.reference.toFixed(0)} ms`,
  );
  yield { name: "evaluating the phone's script, against an empty app", value: script.ratio, bound: 3.5 };
  const page = await ratio(rounds, way(app, signIn), way(empty, '空'));
  console.log(
    `  to the sign-in page ${page.value.toFixed(0)} ms, to an empty app's text ${page.reference.toFixed(0)} ms`,
  );
  yield { name: "the phone's way to the sign-in page, against an empty app", value: page.ratio, bound: 5.5 };
  const scripts = await ratio(rounds, evaluation(many), evaluation(app));
  yield { name: 'evaluating it with 300 further pages, against none', value: scripts.ratio, bound: 1.1 };
  const pages = await ratio(rounds, way(many, signIn), way(app, signIn));
  yield { name: 'the way to the sign-in page with 300 further pages, against none', value: pages.ratio, bound: 1.1 };
  globalThis.fetch = send;
}
