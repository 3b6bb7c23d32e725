import { availableParallelism } from 'node:os'
import { defineConfig } from '@playwright/test'
import { findHeadlessShell } from '../scripts/chromium.mjs'

// The journeys expect the sample client's customers and places.
process.env.CLIENT = 'dorva'
// The sample client is in Austria, so the development server and the browser use this time zone.
process.env.TZ = 'Europe/Vienna'

export default defineConfig({
  testDir: '.',
  testMatch: '**/*.journey.ts',
  outputDir: '../test-results',
  fullyParallel: true,
  workers: Math.min(6, availableParallelism()),
  // Long enough for pages that load slowly on a busy machine.
  timeout: 60_000,
  expect: { timeout: 20_000 },
  use: {
    viewport: { width: 375, height: 812 },
    locale: 'de-AT',
    timezoneId: process.env.TZ,
    // Recording a trace takes as long as the journey itself. Add `--trace on` to record the first attempt as well.
    trace: 'on-first-retry',
    // Emulating a graphics processor would take longer than drawing the pages without one.
    launchOptions: { executablePath: findHeadlessShell(), args: ['--disable-gpu'] },
  },
})
