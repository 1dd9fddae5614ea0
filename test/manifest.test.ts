import { execFileSync } from 'node:child_process';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { ORVO_PKG } from '@/setup/frame/commands';

const MINUTES_ALLOWED = 3;

/** Makes the Android project in a copy, since `expo prebuild` also rewrites `package.json`. */
function prebuild(): (file: string) => string {
  const copy = fs.mkdtempSync(path.join(os.tmpdir(), 'hobri-prebuild-'));
  onTestFinished(() => fs.rmSync(copy, { recursive: true }));
  for (const file of ['app.json', 'package.json']) fs.copyFileSync(file, path.join(copy, file));
  for (const folder of ['assets', 'node_modules'])
    fs.symlinkSync(path.resolve(folder), path.join(copy, folder));

  execFileSync(
    path.resolve('node_modules/.bin/expo'),
    ['prebuild', '--platform', 'android', '--no-install'],
    {
      cwd: copy,
      env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
      stdio: 'pipe',
    },
  );
  return (file) => fs.readFileSync(path.join(copy, 'android/app', file), 'utf8');
}

const elements = (xml: string, name: string): string[] =>
  xml.match(new RegExp(`<${name}[ >].*?</${name}>`, 'gs')) ?? [];

test(
  'the manifest declares what frame setup and the intents rely on',
  { timeout: MINUTES_ALLOWED * 60_000 },
  () => {
    const read = prebuild();
    const manifest = read('src/main/AndroidManifest.xml');
    const activity = elements(manifest, 'activity').find((one) => one.includes('".MainActivity"')) ?? '';
    const filters = elements(activity, 'intent-filter');
    const queries = elements(manifest, 'queries').join();
    const oneWith = (...parts: string[]) =>
      expect.arrayContaining([expect.stringMatching(new RegExp(parts.join('.*'), 's'))]);

    expect(read('build.gradle')).toContain(`applicationId '${ORVO_PKG}'`);
    expect(activity).toContain('android:exported="true"');
    expect(filters).toEqual(oneWith('action.MAIN', 'category.LAUNCHER'));
    expect(filters).toEqual(oneWith('action.MAIN', 'category.HOME', 'category.DEFAULT'));
    expect(filters).toEqual(oneWith('action.VIEW', 'scheme="orvo"'));

    expect(queries).toContain('<package android:name="com.pemrod.frame"');
    expect(elements(queries, 'intent')).toEqual(oneWith('action.MAIN', 'category.LAUNCHER'));
    expect(elements(queries, 'intent')).toEqual(oneWith('action.VIEW', 'scheme="https"'));

    expect(manifest).toContain('android:usesCleartextTraffic="true"');
    expect(manifest).toContain('android.permission.REQUEST_INSTALL_PACKAGES');
    expect(manifest).toContain('android.permission.READ_EXTERNAL_STORAGE');
  },
);
