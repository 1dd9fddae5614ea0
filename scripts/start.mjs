import { DEMO_SCREEN_PIN, installPackages, run } from './run.mjs';

installPackages();
run('node scripts/build-web.mjs --demo');
run('tsx dev-server/main.ts', { EXPO_PUBLIC_SCREEN_PIN: DEMO_SCREEN_PIN });
