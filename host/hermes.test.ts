// The Android bundle on the phone's own engine, where HERMES names its virtual machine. The engine reads line by line what
// it shall do, and prints what it wants from the server.
import assert from 'node:assert/strict';
import { spawn } from 'node:child_process';
import fs from 'node:fs';
import { createInterface } from 'node:readline';
import { test } from 'node:test';
import { build } from 'esbuild';
import { startServer } from '../server/index.ts';
import type { Reply } from './hermes/machine.ts';
import { bundle, onServer } from './phone.ts';

const { HERMES } = process.env;

async function exchange(url: string, options: RequestInit): Promise<Reply> {
  const reply = await fetch(url, options);
  return { status: reply.status, url, headers: [...reply.headers], body: await reply.text() };
}

test("the phone's own engine starts the app, signs in and opens every page", { skip: !HERMES }, async (t) => {
  const { outputFiles } = await build({
    entryPoints: ['host/hermes/walk.ts'],
    inject: ['host/hermes/machine.ts'],
    bundle: true,
    write: false,
    target: 'es2016', // Hermes loses what async arrows take apart in their parameters
  });
  const server = await startServer({ port: 0 });
  const engine = spawn(HERMES!, ['-w', '-Xmicrotask-queue', '-prompt', '']);
  t.after(async () => {
    engine.kill();
    await server.stop();
  });
  const run = (code: string) => engine.stdin.write(`${code}\n`);
  run(`(0, eval)(${JSON.stringify(outputFiles[0]!.text)})`);
  run(`start(${JSON.stringify(fs.readFileSync(bundle, 'utf8'))})`);

  let said = '';
  for await (const line of createInterface(engine.stdout)) {
    const [, message] = /@@(.*)/.exec(line) ?? [];
    if (!message) {
      said += `${line}\n`;
      continue;
    }
    const { question, url, options, wrong } = JSON.parse(message);
    if (wrong) return assert.deepEqual([...wrong, ...(said.match(/Uncaught .*\n.*/g) ?? [])], []);
    const reply = await exchange(onServer(url, server), options).catch(() => undefined);
    run(`answer(${question}, ${JSON.stringify(reply)})`);
  }
  assert.fail(`The engine ended: ${said}`);
});
