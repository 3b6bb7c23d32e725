// npm test: runs all checks that a change needs before it lands.
import { installMissing, provideChromium } from './install.mjs'

await installMissing()
provideChromium()
const { bundleStep, checkSteps, journeyStep, nativeProjectsStep, phoneStep, runAll, sideBySide } = await import('./steps.mjs')
const { buildForJourneys } = await import('./journeys-bundle.mjs')
await runAll([
  ...checkSteps(),
  sideBySide([
    bundleStep('Bundle for Android', 'android'),
    bundleStep('Bundle for iOS', 'ios'),
    bundleStep('Bundle for the browser', 'web'),
  ]),
  buildForJourneys,
  sideBySide([
    journeyStep(),
    // On Windows, Expo can't create iOS projects.
    ...(process.platform === 'win32' ? [] : [nativeProjectsStep]),
    phoneStep('Journeys on an Android phone', 'android'),
    phoneStep('Journeys on an iPhone', 'ios'),
  ]),
])
