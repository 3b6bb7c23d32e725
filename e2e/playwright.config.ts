import { defineConfig } from '@playwright/test'
import { findChromium } from '../scripts/chromium.mjs'

// The journeys know the sample client's customers and places.
process.env.CLIENT = 'dorva'

export default defineConfig({
  testDir: '.',
  testMatch: '**/*.journey.ts',
  outputDir: '../test-results',
  fullyParallel: true,
  workers: process.env.CI ? 6 : 4,
  retries: process.env.CI ? 2 : 0,
  timeout: 30_000,
  expect: { timeout: 10_000 },
  use: {
    viewport: { width: 375, height: 812 },
    locale: 'de-AT',
    timezoneId: 'Europe/Vienna',
    trace: 'retain-on-failure',
    // Pages need no graphics processor here; imitating one costs more than the pages themselves.
    launchOptions: { executablePath: findChromium(), args: ['--disable-gpu'] },
  },
})
