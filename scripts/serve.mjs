// npm run serve: the local server with the built web app. PORT (8090) says where, WEB names another folder of the app,
// LOGINS a file through which who is signed in outlives a restart.
import fs from 'node:fs';
import { install, ownPort } from './tools.mjs';

install();
const { tsImport } = await import('tsx/esm/api');
const { startServer } = await tsImport('../server/index.ts', import.meta.url);

const port = ownPort();
const { WEB, LOGINS } = process.env;
const logins = new Map();
if (LOGINS) {
  const kept = fs.existsSync(LOGINS) ? JSON.parse(fs.readFileSync(LOGINS, 'utf8')) : [];
  for (const [cid, sessions] of kept) logins.set(cid, new Map(sessions));
  const keep = () => JSON.stringify([...logins].map(([cid, sessions]) => [cid, [...sessions]]));
  let written = keep();
  // Not at the end: Windows gives a program no time for that.
  setInterval(() => {
    const now = keep();
    if (now === written) return;
    try {
      fs.writeFileSync(`${LOGINS}.new`, now, { mode: 0o600 });
      fs.renameSync(`${LOGINS}.new`, LOGINS);
      written = now;
    } catch {
      // The next look tries again: another program may hold the file for a moment.
    }
  }, 300);
}
try {
  const { address } = await startServer({ port, web: WEB || undefined, logins });
  console.log(`Pavona's server: ${address}/`);
} catch (error) {
  console.error(error.code === 'EADDRINUSE' ? `Port ${port} is taken: name another one in PORT.` : error);
  process.exit(1);
}
