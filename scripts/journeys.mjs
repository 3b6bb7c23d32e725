// npm run journeys -- [FOLDER or FILE …] [OPTION …]: runs all browser tests, or those in the given folders and files of e2e/.
// Playwright gets the options, such as -g TITLE.
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { installMissing, provideChromium, root } from './install.mjs'

const words = process.argv.slice(2)
const firstOption = words.findIndex(word => word.startsWith('-'))
const names = words.slice(0, firstOption < 0 ? undefined : firstOption)

/** The folders and files to run. They may be given as "navigation", "navigation/tabs" or "e2e/navigation/tabs.journey.ts". */
const paths = names.flatMap(name => {
  const path = name.replace(/^e2e\//, '').replace(/(\.journey\.ts|\/)$/, '')
  return [`e2e/${path}/`, `e2e/${path}.journey.ts`].find(path => existsSync(join(root, path))) ?? []
})
if (paths.length < names.length) {
  console.error(
    `There are no such journeys. Name folders or files of e2e/: npm run journeys -- navigation/tabs -g "part of a title"`,
  )
  process.exit(1)
}
await installMissing()
provideChromium()
const { journeyStep, runAll } = await import('./steps.mjs')
const { buildForJourneys } = await import('./journeys-bundle.mjs')
await runAll([buildForJourneys, journeyStep(paths, words.slice(names.length))])
