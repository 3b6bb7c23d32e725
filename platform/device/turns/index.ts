import { ageOf } from '@app/device/clock'
import { storage } from '@app/device/storage'

/** Time until a value that one browser tab has stored is visible in the others, even on a busy computer. */
const SYNC_DELAY_MS = 500
/** Time after which a browser tab stops waiting for another one, which the browser may have suspended. */
const TURN_TIMEOUT_MS = 3000

const pause = (milliseconds: number) => new Promise<void>(resolve => setTimeout(resolve, milliseconds))

/** The last task with each name. Removed when all tasks with that name have finished. */
const last = new Map<string, Promise<unknown>>()

/**
 * Runs tasks with the same name one after another, even if they are in different browser tabs. Each task can read what earlier
 * tasks have stored. Tasks must be short, so they must not wait for a server.
 */
export function runExclusively<Result>(name: string, task: () => Promise<Result>): Promise<Result> {
  const result = (last.get(name) ?? waitForTurn(name)).then(task)
  last.set(
    name,
    result.catch(() => undefined),
  )
  return result
}

const waitForTurn = (name: string) =>
  new Promise<void>(resolve => {
    const use = () => {
      window.removeEventListener('pagehide', use)
      resolve()
      return waitForTasks(name)
    }
    // When the page is closed, the waiting tasks run immediately, even without the lock. Otherwise, their changes would be lost.
    window.addEventListener('pagehide', use)
    const wait = navigator.locks ? waitForLock : waitInLine
    wait(`turn:${name}`, use).catch(use)
  })

/** Waits for all tasks with this name. After each one, pauses until other browser tabs can see its changes. */
async function waitForTasks(name: string): Promise<void> {
  let task: Promise<unknown> | undefined
  while (task !== last.get(name)) {
    task = last.get(name)
    await task
    await pause(SYNC_DELAY_MS)
  }
  last.delete(name)
}

function waitForLock(name: string, use: () => Promise<void>): Promise<void> {
  const patience = new AbortController()
  setTimeout(() => patience.abort(), TURN_TIMEOUT_MS)
  return navigator.locks.request(name, { signal: patience.signal }, use)
}

/**
 * For old browsers and pages without https, which have no locks. Each browser tab stores an entry with the current time, and
 * waits until its entry is the oldest.
 */
async function waitInLine(name: string, use: () => Promise<void>): Promise<void> {
  const ownTime = Date.now() + Math.random()
  const entry = `${name}:${ownTime}`
  await storage.setItem(entry, '')
  window.addEventListener('pagehide', () => void storage.removeItem(entry), { once: true })
  await pause(SYNC_DELAY_MS)
  // Entries older than the timeout are ignored. They are from browser tabs that were closed.
  const isAhead = (key: string) => {
    const time = key.startsWith(`${name}:`) ? Number(key.slice(name.length + 1)) : Number.NaN
    return time < ownTime && ageOf(time) < TURN_TIMEOUT_MS
  }
  while ((await storage.getAllKeys()).some(isAhead)) await pause(SYNC_DELAY_MS / 5)
  await use()
  await storage.removeItem(entry)
}
