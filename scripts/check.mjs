// npm run check: what a commit needs.
import { installMissing } from './install.mjs'

await installMissing()
const { checkSteps, runAll } = await import('./steps.mjs')
await runAll(checkSteps)
