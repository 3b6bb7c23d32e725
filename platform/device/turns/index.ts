import { ageOf } from '@app/device/clock'
import { storage } from '@app/device/storage'

/** Other tabs see stored values only after a moment, which is longer on a busy machine. */
const SYNC_DELAY_MS = 500
/** A tab that the browser has suspended must not block the others forever. */
const TURN_TIMEOUT_MS = 3000

const pause = (milliseconds: number) => new Promise<void>(resolve => setTimeout(resolve, milliseconds))

/** The last task for each name whose turn this tab has. */
const last = new Map<string, Promise<unknown>>()

/**
 * Runs tasks with the same name one after another, across all browser tabs. Each task sees the values that earlier ones have
 * stored. Tasks must be short, and must not wait for a server.
 */
export function runExclusively<Result>(name: string, task: () => Promise<Result>): Promise<Result> {
  const result = (last.get(name) ?? takeTurn(name)).then(task)
  last.set(
    name,
    result.catch(() => undefined),
  )
  return result
}

const takeTurn = (name: string) =>
  new Promise<void>(resolve => {
    const use = () => {
      window.removeEventListener('pagehide', use)
      resolve()
      return untilDone(name)
    }
    // If the customer leaves the page, tasks run without waiting for a turn, so that their changes are stored before the page
    // closes.
    window.addEventListener('pagehide', use)
    const wait = navigator.locks ? waitForLock : waitInLine
    wait(`turn:${name}`, use).catch(use)
  })

/** Keeps the turn until a moment after this tab's last task. */
async function untilDone(name: string): Promise<void> {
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

/** For old browsers and pages without https, which have no locks. The tab with the earliest entry in the storage has the turn. */
async function waitInLine(name: string, use: () => Promise<void>): Promise<void> {
  const own = Date.now() + Math.random()
  const note = `${name}:${own}`
  await storage.setItem(note, '')
  window.addEventListener('pagehide', () => void storage.removeItem(note), { once: true })
  await pause(SYNC_DELAY_MS)
  // Ignores old entries, whose tabs were closed.
  const isAhead = (key: string) => {
    const time = key.startsWith(`${name}:`) ? Number(key.slice(name.length + 1)) : Number.NaN
    return time < own && ageOf(time) < TURN_TIMEOUT_MS
  }
  while ((await storage.getAllKeys()).some(isAhead)) await pause(SYNC_DELAY_MS / 5)
  await use()
  await storage.removeItem(note)
}
