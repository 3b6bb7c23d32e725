// npm test: everything that is checked before a change lands.
import { findChromium, howToGetChromium } from './chromium.mjs'
import { installMissing } from './install.mjs'

if (!findChromium()) {
  console.error(howToGetChromium)
  process.exit(1)
}
installMissing()
const { bundleStep, checkSteps, journeyStep, runAll } = await import('./steps.mjs')
const { buildForJourneys } = await import('./journeys-bundle.mjs')
await runAll([
  ...checkSteps,
  bundleStep('Bundle for Android', 'android'),
  bundleStep('Bundle for iOS', 'ios'),
  bundleStep('Bundle for the browser', 'web'),
  buildForJourneys,
  journeyStep([]),
])
