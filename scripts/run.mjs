import { spawnSync } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** The corner-menu PIN of the demo and of the browser tests. A real build gets its own. */
export const DEMO_SCREEN_PIN = '246810';

/** The environment of every tool: the project's own commands first, and Expo kept off the network. */
export function toolEnv(extra = {}) {
  const PATH = path.join(root, 'node_modules/.bin') + path.delimiter + process.env.PATH;
  return { ...process.env, PATH, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...extra };
}

/** Runs a shell command in the project, and ends this script when it fails. */
export function run(command, env) {
  const { status } = spawnSync(command, { cwd: root, env: toolEnv(env), shell: true, stdio: 'inherit' });
  if (status !== 0) process.exit(status ?? 1);
}

/** What a shell command in the project prints; empty when there is no such command. */
export function output(command) {
  const { stdout } = spawnSync(command, { cwd: root, shell: true, encoding: 'utf8', maxBuffer: 2 ** 28 });
  return stdout.trim();
}

/** The same, but what the command prints is shown only when it fails. */
export function runQuietly(command) {
  const { status, stdout, stderr } = spawnSync(command, {
    cwd: root,
    env: toolEnv(),
    shell: true,
    encoding: 'utf8',
  });
  if (status === 0) return;
  console.error(stdout + stderr);
  process.exit(status ?? 1);
}

/** Installs the packages unless they were installed after the lock file last changed. */
export function installPackages() {
  const changedAt = (file) => fs.statSync(path.join(root, file), { throwIfNoEntry: false })?.mtimeMs ?? 0;
  if (changedAt('node_modules/.package-lock.json') >= changedAt('package-lock.json')) return;
  console.log('Installing the packages. This takes a few minutes, and npm says nothing meanwhile.');
  run('npm ci --include=dev');
}
