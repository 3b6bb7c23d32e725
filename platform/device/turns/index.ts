import { ageOf } from '@app/device/clock'
import { storage } from '@app/device/storage'

/** What one tab stores reaches the others a moment later, on a busy machine as well. */
const SPREAD_MS = 500
/** A tab that the browser has put to sleep holds up nobody for good. */
const PATIENCE_MS = 3000

const pause = (milliseconds: number) => new Promise<void>(resolve => setTimeout(resolve, milliseconds))

/** The last task of each name that this tab has the turn for. */
const last = new Map<string, Promise<unknown>>()

/**
 * Runs tasks of one name one after the other, in all tabs of the browser: each finds what the one before has stored. They must be
 * short, and wait for no server.
 */
export function inTurn<Result>(name: string, task: () => Promise<Result>): Promise<Result> {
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
    // Who leaves the page can't wait any longer: what he has asked for is stored before it goes.
    window.addEventListener('pagehide', use)
    const wait = navigator.locks ? waitForLock : waitInLine
    wait(`turn:${name}`, use).catch(use)
  })

/** The tab keeps its turn until a moment after its last task. */
async function untilDone(name: string): Promise<void> {
  let task: Promise<unknown> | undefined
  while (task !== last.get(name)) {
    task = last.get(name)
    await task
    await pause(SPREAD_MS)
  }
  last.delete(name)
}

function waitForLock(name: string, use: () => Promise<void>): Promise<void> {
  const patience = new AbortController()
  setTimeout(() => patience.abort(), PATIENCE_MS)
  return navigator.locks.request(name, { signal: patience.signal }, use)
}

/** Old browsers, and pages without https, have no locks: there the tab that has noted its wish first comes first. */
async function waitInLine(name: string, use: () => Promise<void>): Promise<void> {
  const own = Date.now() + Math.random()
  const note = `${name}:${own}`
  await storage.setItem(note, '')
  window.addEventListener('pagehide', () => void storage.removeItem(note), { once: true })
  await pause(SPREAD_MS)
  // Notes of tabs that were closed count no longer.
  const isAhead = (key: string) => {
    const time = key.startsWith(`${name}:`) ? Number(key.slice(name.length + 1)) : Number.NaN
    return time < own && ageOf(time) < PATIENCE_MS
  }
  while ((await storage.getAllKeys()).some(isAhead)) await pause(SPREAD_MS / 5)
  await use()
  await storage.removeItem(note)
}
