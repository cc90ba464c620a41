import { existsSync } from 'node:fs'
import { defineConfig } from '@playwright/test'

// Browsers may stand elsewhere: CHROMIUM names the program, else the usual places, else Playwright's own. The one without
// windows is twice as fast.
const chromium = [process.env.CHROMIUM, '/usr/bin/chromium-headless-shell', '/usr/bin/chromium', '/usr/bin/google-chrome'].find(
  (path) => path && existsSync(path),
)

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.spec.ts',
  fullyParallel: true,
  workers: process.env.CI ? 4 : 3,
  timeout: 120_000,
  expect: { timeout: 30_000 }, // a busy machine takes that long to open a page
  reporter: [['list']],
  use: {
    locale: 'id-ID',
    timezoneId: 'Asia/Jakarta',
    viewport: { width: 1440, height: 900 },
    launchOptions: {
      executablePath: chromium,
      args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'], // a microphone that beeps, a camera that counts
    },
    screenshot: 'only-on-failure',
  },
})
