// npm run serve: the local server with the built web app. PORT (8090) says where, WEB names another folder of the app,
// METRO the port of a running bundler that takes the folder's place.
import { install } from './tools.mjs';

install();
const { tsImport } = await import('tsx/esm/api');
const { startServer } = await tsImport('../server/index.ts', import.meta.url);

const { PORT, WEB, METRO } = process.env;
try {
  const { address } = await startServer({
    port: Number(PORT || 8090),
    web: WEB || undefined,
    metro: Number(METRO) || undefined,
  });
  console.log(`Pavona's server: ${address}/`);
} catch (error) {
  console.error(error.code === 'EADDRINUSE' ? `Port ${PORT || 8090} is taken: name another one in PORT.` : error);
  process.exit(1);
}
