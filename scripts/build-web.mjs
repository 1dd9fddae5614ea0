// Builds the web app into dist/, or with --simulated the test-only build into .build/simulated/.
import { copyPdfRenderer } from './pdf-renderer.mjs';
import { DEMO_SCREEN_PIN, run } from './run.mjs';

const simulated = process.argv.includes('--simulated');
const folder = simulated ? '.build/simulated' : 'dist';
const workers = process.env.BUILD_WORKERS ? `--max-workers ${Number(process.env.BUILD_WORKERS)}` : '';

// A demo build talks to the stand-in that serves it, whatever .env says.
const demo = simulated || process.argv.includes('--demo');
const settings = demo
  ? { EXPO_NO_DOTENV: '1', EXPO_PUBLIC_SERVER_URL: '', EXPO_PUBLIC_SCREEN_PIN: DEMO_SCREEN_PIN }
  : {};

copyPdfRenderer();
run(`expo export --platform web --output-dir ${folder} ${workers}`, {
  ...settings,
  SIMULATED_DEVICE: simulated ? '1' : '',
});
run(`node scripts/build-worker.mjs ${folder}`);
