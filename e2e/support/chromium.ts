import { execSync } from 'node:child_process';
import type { LaunchOptions } from '@playwright/test';

const BROWSERS = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'];
const ON_PATH = BROWSERS.map((name) => `command -v ${name}`).join(' || ');

/** The machine's own Chromium, kept from calling home. */
export const launchOptions: LaunchOptions = {
  executablePath: process.env.CHROMIUM || execSync(ON_PATH, { encoding: 'utf8' }).trim(),
  args: [
    '--disable-background-networking',
    '--disable-component-update',
    '--disable-sync',
    '--disable-quic',
    '--autoplay-policy=no-user-gesture-required',
  ],
};
