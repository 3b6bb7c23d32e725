// npm run check: types, lint, unit and component tests, which must pass before a commit. Jest gets the options: with
// npm run check -- -o, it only runs the tests of files that have changed since the last commit.
import { installMissing } from './install.mjs'

await installMissing()
const { checkSteps, runAll } = await import('./steps.mjs')
await runAll(checkSteps(process.argv.slice(2)))
