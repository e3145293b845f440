import { defineConfig } from '@playwright/test';
import { existsSync } from 'node:fs';
import { findChromium } from './tools/chromium';

if (!existsSync('dist/index.html')) throw new Error('There is no app in dist/: `npm start` builds it.');

// The phones, the platform and the journeys agree on what day it is.
const timezoneId = (process.env['TZ'] = 'Asia/Shanghai');
const port = Number(process.env['PORT'] || 4300);

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  forbidOnly: !!process.env['CI'],
  retries: process.env['CI'] ? 1 : 0,
  workers: process.env['CI'] ? 6 : 3,
  // Patient, so that a busy machine fails nothing: what passes does not wait.
  timeout: 90_000,
  expect: { timeout: 15_000 },
  reporter: [['list']],
  use: {
    baseURL: `http://localhost:${port}`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    // What can't be tapped is named, long before the journey's own time is up.
    actionTimeout: 30_000,
    locale: 'zh-CN',
    timezoneId,
    launchOptions: { executablePath: findChromium() },
    screenshot: 'only-on-failure',
  },
  webServer: {
    command: 'npx tsx local-platform/main.ts',
    env: { PORT: String(port) },
    url: `http://localhost:${port}`,
    // One that runs on this port already, as after `PORT=4300 npm run dev`.
    reuseExistingServer: !process.env['CI'],
    stdout: 'ignore',
    stderr: 'pipe',
  },
});
