import { installBrowser } from './tools.mjs';
import { installPackages, run } from './run.mjs';

installPackages();
run(`tsx bench/run.ts ${JSON.stringify(process.argv[2] ?? '')}`, { CHROMIUM: installBrowser() });
