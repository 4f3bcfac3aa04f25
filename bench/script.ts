// How long the phone's script takes, in the stand-in host.
import { spawnSync } from 'node:child_process';
import { startServer } from '../server/index.ts';
import { ratio, writePages, type Figure } from './tools.ts';

function build(app: string | undefined, folder: string): string {
  const { status, stderr } = spawnSync(process.execPath, ['scripts/build.mjs', 'android', folder], {
    env: { ...process.env, ...(app && { BENCH: app }) },
    encoding: 'utf8',
  });
  if (status) throw new Error(stderr);
  return `${folder}/index.android.bundle`;
}

export async function measureScript(): Promise<Figure[]> {
  const { node } = await import('../host/node.ts');
  const { onServer } = await import('../host/phone.ts');
  const { boot } = await import('../host/standIn.ts');
  const server = await startServer({ port: 0 });
  const send = globalThis.fetch;
  globalThis.fetch = (input, options) => send(onServer(String(input), server), options);

  const evaluation = (bundle: string) => async () => (await boot(node(bundle))).evaluated;
  const way = (bundle: string, text: string) => async () => (await boot(node(bundle))).firstSight(text);
  const withPages = (count: number) => {
    writePages(count);
    return build('pages', `dist/bench/android-${count}`);
  };
  const app = build(undefined, 'dist/bench/android');
  const empty = build('empty', 'dist/bench/android-empty');
  const few = withPages(10);
  const many = withPages(300);

  const rounds = 15;
  const signIn = '请输入登录名';
  const script = await ratio(rounds, evaluation(app), evaluation(empty));
  const page = await ratio(rounds, way(app, signIn), way(empty, '空'));
  const scripts = await ratio(rounds, evaluation(many), evaluation(few));
  const pages = await ratio(rounds, way(many, signIn), way(few, signIn));
  await server.stop();
  console.log(
    `  evaluating the script ${script.value.toFixed(0)} ms, an empty app's ${script.reference.toFixed(0)} ms`,
  );
  console.log(
    `  to the sign-in page ${page.value.toFixed(0)} ms, to an empty app's text ${page.reference.toFixed(0)} ms`,
  );
  return [
    { name: "evaluating the phone's script, against an empty app", value: script.ratio, bound: 3.5 },
    { name: "the phone's way to the sign-in page, against an empty app", value: page.ratio, bound: 5.5 },
    { name: 'evaluating it with 300 further pages, against 10', value: scripts.ratio, bound: 1.1 },
    { name: 'the way to the sign-in page with 300 further pages, against 10', value: pages.ratio, bound: 1.1 },
  ];
}
