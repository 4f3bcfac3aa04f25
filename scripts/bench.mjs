/*
 * Calls the install steps, then runs bench/run.ts through tsx, passing its arguments on.
 */
import { bin, install, installBrowser } from './tools.mjs';

install();
installBrowser();
bin('tsx/dist/cli.mjs', ['bench/run.ts', ...process.argv.slice(2)]);
