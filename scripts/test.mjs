// Every check, quickest first.
import { installBrowser } from './browser.mjs';
import { installPackages, run } from './run.mjs';

const STEPS = {
  Format: 'prettier --check .',
  Lint: 'oxlint --type-aware --deny-warnings',
  Types: 'tsc',
  'Import rules': 'depcruise src',
  'Unit tests': 'vitest run',
  'Web build': 'node scripts/build-web.mjs --demo',
  'Simulated-device build': 'node scripts/build-web.mjs --simulated',
  'Android and iOS bundles': 'expo export --platform android --platform ios --output-dir .build/phones',
  Journeys: 'playwright test',
};

installPackages();
const CHROMIUM = installBrowser();

for (const [name, command] of Object.entries(STEPS)) {
  console.log(`\n── ${name}`);
  run(command, { CHROMIUM });
}
