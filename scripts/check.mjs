// npm run check: what a commit needs.
import { installMissing } from './install.mjs'

installMissing()
const { checkSteps, runAll } = await import('./steps.mjs')
await runAll(checkSteps)
