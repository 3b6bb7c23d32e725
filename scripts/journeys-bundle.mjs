import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { root } from './install.mjs'
import { bundle } from './steps.mjs'

const dist = join(root, 'dist')
/** Contains the process that uses the bundle. */
const user = join(dist, 'journeys.pid')

function isRunning(id) {
  try {
    return process.kill(id, 0)
  } catch {
    return false
  }
}

/** Ends this program if another one is testing the bundle, because a new build would delete the files that it uses. */
function claimBundle() {
  if (existsSync(user) && isRunning(Number(readFileSync(user, 'utf8')))) {
    console.error(`Journeys are already running in this folder. Try again when they have ended. If that's wrong, delete ${user}`)
    process.exit(1)
  }
  mkdirSync(dist, { recursive: true })
  writeFileSync(user, String(process.pid))
  process.on('exit', () => rmSync(user, { force: true }))
  // By default, Ctrl+C ends a program without "exit". Later, another program could get the same id.
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(1))
}

/** Builds the development bundle that the browser tests open. If this fails, they fail too. */
export async function buildForJourneys() {
  claimBundle()
  const { ok, output } = await bundle('web', 'dist/journeys', { EXPO_PUBLIC_DEV: '1', OWN_SCRIPTS_ONLY: '1' })
  if (!ok) console.log(output)
  return { passed: ok ? 1 : 0, failed: ok ? 0 : 1 }
}
