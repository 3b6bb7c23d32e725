// npm run check: types, lint, unit and component tests, which must pass before a commit.
import { installMissing } from './install.mjs'

await installMissing()
const { checkSteps, runAll } = await import('./steps.mjs')
await runAll(checkSteps)
