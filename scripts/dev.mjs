// The app with hot reload, against a stand-in server that restarts when its own files change.
import { spawn } from 'node:child_process';
import { copyPdfRenderer } from './pdf-renderer.mjs';
import { DEMO_SCREEN_PIN, installPackages, root, toolEnv } from './run.mjs';

installPackages();
copyPdfRenderer();

const PORT = process.env.PORT ?? '8080';
const APP_PORT = 8081;
const env = toolEnv({
  EXPO_PUBLIC_SERVER_URL: `http://127.0.0.1:${PORT}`,
  EXPO_PUBLIC_SCREEN_PIN: DEMO_SCREEN_PIN,
});
const options = { cwd: root, shell: true };

const server = spawn('tsx watch --clear-screen=false dev-server/main.ts', {
  ...options,
  env: { ...env, PORT, APP_URL: `http://localhost:${APP_PORT}` },
  stdio: ['ignore', 'inherit', 'inherit'],
});
const app = spawn(`expo start --localhost --port ${APP_PORT}`, { ...options, env, stdio: 'inherit' });
app.on('exit', () => server.kill());
