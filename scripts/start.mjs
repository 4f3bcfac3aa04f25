// npm start: the local server and the bundler with fast refresh, behind one address. Ctrl-C ends both.
import fs from 'node:fs';
import http from 'node:http';
import net from 'node:net';
import { createInterface } from 'node:readline';
import { stripVTControlCharacters } from 'node:util';
import { checkSettings, freePort, install, ownPort, start } from './tools.mjs';

install();
checkSettings();
const { tsImport } = await import('tsx/esm/api');
const { isOwn, passTo } = await tsImport('../server/core/web.ts', import.meta.url);

const answers = (host, port) =>
  new Promise((resolve) => {
    const socket = net.connect(port, host);
    socket.once('connect', () => resolve(true)).once('error', () => resolve(false));
    socket.once('connect', () => socket.destroy());
  });

const port = ownPort();
const metro = await freePort();
const own = await freePort();
const taken = () => {
  console.error(`Port ${port} is taken: name another one in PORT.`);
  process.exit(1);
};
if (await answers('localhost', port)) taken();

// The address outlives the server, which begins anew with each edit of it: what that is asked meanwhile waits, and the
// page goes on hearing of edits.
const server = passTo(own);
const bundler = passTo(metro);
const serverUp = async () => {
  for (let tries = 0; tries < 100; tries++) {
    if (await answers('127.0.0.1', own)) return;
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
};
http
  .createServer((request, response) => {
    if (isOwn(request.url)) void serverUp().then(() => server.request(request, response));
    else bundler.request(request, response);
  })
  .on('upgrade', (request, socket, head) => {
    socket.on('error', () => socket.destroy());
    (isOwn(request.url) ? server : bundler).upgrade(request, socket, head);
  })
  .on('error', taken)
  .listen(port, '127.0.0.1');

fs.mkdirSync('dist', { recursive: true });
const app = start('expo/bin/cli', ['start', '--localhost', '--port', String(metro)], {
  env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', BROWSER: 'none', CI: '' },
  stdio: ['ignore', 'pipe', 'inherit'],
});
const children = [
  app,
  // It hears by itself of all that the server's first file imports, not of that file.
  start('tsx/dist/cli.mjs', ['watch', '--clear-screen=false', '--include=server/index.ts', 'scripts/serve.mjs'], {
    env: { ...process.env, PORT: String(own), LOGINS: `dist/logins-${port}.json` },
    stdio: ['ignore', 'ignore', 'inherit'],
  }),
];
const end = (code = 0) => {
  for (const child of children) child.kill();
  process.exit(code);
};
for (const child of children) child.on('exit', (code) => end(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => end());

// Of all that the bundler says only what it could not build, without the way there through its own code.
const failure = /^( ERROR |Unable to resolve |(Web|Android) Bundling failed )/;
let isFailure = false;
createInterface({ input: app.stdout }).on('line', (line) => {
  const text = stripVTControlCharacters(line);
  isFailure = failure.test(text) || (isFailure && !/^(Web|Android) |^ +at /.test(text));
  if (isFailure) console.error(text);
});

console.log('Starting ...');
const address = `http://localhost:${port}`;
let isSound = true;
for (;;) {
  try {
    // The first page load would wait for the bundle: ask for it now.
    const page = await (await fetch(address, { headers: { accept: 'text/html' } })).text();
    const script = /src="([^"]+\.bundle[^"]*)"/.exec(page)?.[1]?.replaceAll('&amp;', '&');
    if (script) {
      const bundle = await fetch(address + script);
      await bundle.arrayBuffer();
      isSound = bundle.ok;
      break;
    }
  } catch {
    // not up yet
  }
  await new Promise((resolve) => setTimeout(resolve, 200));
}
const customer =
  process.env.CUSTOMER === 'none' ? 'asks for the customer number first (1001 or 1008)' : 'customer 1001';
console.log(`
${isSound ? 'Pavona is ready:' : 'The app does not build yet. Once it does, load the page anew:'}  ${address}/

  This build: ${customer}. Login names member, secretary, admin, activist; password Pavona123.
  Ctrl-C ends it.
`);
