// npm run journeys -- AREA …: the browser journeys, all of them or those of the named folders of e2e/.
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { installMissing, provideChromium, root } from './install.mjs'

const areas = process.argv.slice(2)
const unknown = areas.find(area => !existsSync(join(root, 'e2e', area)))
if (unknown) {
  console.error(`There is no folder e2e/${unknown}.`)
  process.exit(1)
}
installMissing()
provideChromium()
const { journeyStep, runAll } = await import('./steps.mjs')
const { buildForJourneys } = await import('./journeys-bundle.mjs')
await runAll([buildForJourneys, journeyStep(areas)])
