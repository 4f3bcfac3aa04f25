import { bin, install } from './tools.mjs';

install();
bin('tsx/dist/cli.mjs', ['bench/run.ts', ...process.argv.slice(2)]);
