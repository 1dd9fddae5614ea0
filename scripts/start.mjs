// Builds the demo and serves it. With --house, the simulated device and its pretend house.
import { DEMO_SCREEN_PIN, installPackages, run, runQuietly } from './run.mjs';

const [build, server] = process.argv.includes('--house')
  ? ['--simulated', 'dev-server/house/main.ts']
  : ['--demo', 'dev-server/main.ts'];

installPackages();
console.log('Building the app. The first time, this takes a minute or so.');
runQuietly(`node scripts/build-web.mjs ${build}`);
run(`tsx ${server}`, { EXPO_PUBLIC_SCREEN_PIN: DEMO_SCREEN_PIN });
