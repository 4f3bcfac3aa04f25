// npm start: the local server and the bundler with fast refresh, behind one address. Ctrl-C ends both.
import net from 'node:net';
import { install, start } from './tools.mjs';

install();

const freePort = () =>
  new Promise((resolve, reject) => {
    const probe = net.createServer();
    probe.once('error', reject).listen(0, '127.0.0.1', () => {
      const { port } = probe.address();
      probe.close(() => resolve(port));
    });
  });

const port = process.env.PORT || '8090';
const metro = String(await freePort());
const children = [
  start('expo/bin/cli', ['start', '--localhost', '--port', metro], {
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', BROWSER: 'none', CI: '' },
    stdio: ['ignore', 'ignore', 'inherit'],
  }),
  start('tsx/dist/cli.mjs', ['watch', '--clear-screen=false', 'scripts/serve.mjs'], {
    env: { ...process.env, PORT: port, METRO: metro },
    stdio: ['ignore', 'ignore', 'inherit'],
  }),
];
const end = (code = 0) => {
  for (const child of children) child.kill();
  process.exit(code);
};
for (const child of children) child.on('exit', (code) => end(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => end());

console.log('Starting ...');
const address = `http://localhost:${port}`;
for (;;) {
  try {
    // The first page load would wait for the bundle: ask for it now.
    const page = await (await fetch(address, { headers: { accept: 'text/html' } })).text();
    const script = /src="([^"]+\.bundle[^"]*)"/.exec(page)?.[1]?.replaceAll('&amp;', '&');
    if (script) {
      const bundle = await fetch(address + script);
      if (!bundle.ok) console.error(`The app does not build yet:\n${(await bundle.text()).slice(0, 2000)}`);
      else await bundle.arrayBuffer();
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
Pavona is ready:  ${address}/

  This build: ${customer}. Login names member, secretary, admin, activist; password Pavona123.
  Best seen at phone size (390 by 844). Ctrl-C ends it.
`);
