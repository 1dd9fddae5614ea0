import { defineConfig } from '@playwright/test';
import { launchOptions } from './e2e/support/chromium';
import { LOOKING, THEMES } from './e2e/support/look';

export default defineConfig({
  testDir: 'e2e',
  outputDir: '.build/journeys',
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  workers: Number(process.env.TEST_WORKERS) || '50%',
  // A journey that passes only on a second try is listed as flaky, and wants mending.
  retries: process.env.CI ? 2 : 0,
  reporter: 'list',
  timeout: 90_000,
  expect: { timeout: 15_000 },
  use: { launchOptions, actionTimeout: 15_000 },
  // Looking walks each journey once per theme.
  projects: LOOKING ? THEMES.map((name) => ({ name })) : [{ name: 'light' }],
  globalTeardown: './e2e/support/contactSheets.ts',
});
