// Every check, quickest first. With --quick, only those that need no build.
import { installAdb, installBrowser, installWebKit } from './tools.mjs';
import { installPackages, run } from './run.mjs';

const QUICK = {
  Format: 'prettier --check --cache .',
  Lint: 'npm run --silent lint',
  Types: 'npm run --silent typecheck',
  'Import rules': 'depcruise src',
  'Unit tests': 'npm run --silent test:unit',
};

const SLOW = {
  'The app as Android runs it': 'jest',
  'Android modules': 'node scripts/modules/check.mjs',
  'Web build': 'node scripts/build-web.mjs --demo',
  'Simulated-device build': 'node scripts/build-web.mjs --simulated',
  'Android and iOS bundles': 'node scripts/build-phones.mjs',
  Journeys: 'playwright test',
};

function runAll(steps, env) {
  for (const [name, command] of Object.entries(steps)) {
    console.log(`\n── ${name}`);
    run(command, env);
  }
}

const quick = process.argv.includes('--quick');
installPackages();
if (!quick) installAdb();
runAll(QUICK);
if (!quick) {
  const CHROMIUM = installBrowser();
  installWebKit();
  runAll(SLOW, { CHROMIUM });
}
