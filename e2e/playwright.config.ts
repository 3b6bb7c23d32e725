import { defineConfig } from '@playwright/test'
import { findHeadlessShell } from '../scripts/chromium.mjs'

// The journeys know the sample client's customers and places.
process.env.CLIENT = 'dorva'
// The server writes times of day as the client's customers read them.
process.env.TZ = 'Europe/Vienna'

export default defineConfig({
  testDir: '.',
  testMatch: '**/*.journey.ts',
  outputDir: '../test-results',
  fullyParallel: true,
  workers: 6,
  // A page that takes long on a busy machine is no fault; one that never comes is.
  timeout: 60_000,
  expect: { timeout: 20_000 },
  use: {
    viewport: { width: 375, height: 812 },
    locale: 'de-AT',
    timezoneId: process.env.TZ,
    // Recording takes as much work as the journey itself. `npx playwright test … --trace on` records one at hand.
    trace: 'on-first-retry',
    // Pages need no graphics processor here; imitating one costs more than the pages themselves.
    launchOptions: { executablePath: findHeadlessShell(), args: ['--disable-gpu'] },
  },
})
