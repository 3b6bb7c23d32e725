import { ageOf } from '@app/device/clock'
import { runExclusively } from '@app/device/turns'
import { readJson, type Thunk, timeLimitOf } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import { safeStorage } from 'brivola.persist/app/safeStorage'
import { fetchUserProfile } from 'tarvik.auth/app/state/requests'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import type { Id } from './records'
import { isSameId } from './rewards/rewardRules'

// An attempt is a request that would cost points again if it were sent again. Each has a record on the device, which survives
// reloads:
//
// - stored: before the request is sent, so that no other tab sends the same one
// - in flight: the response may still arrive, and all tabs wait for it (`isAwaited`)
// - paid: the request has succeeded (`isPaid`). The record stays until the customer has used what they paid for
// - lost: no response arrived (`isOver`). Data that is loaded later may show that the request has succeeded
// - dropped: the request was refused or never reached the server, or there is nothing left to use

export interface Attempt {
  /** The kind, a colon, and a unique part. One key for all attempts would be overwritten by other tabs. */
  key: string
  userId?: Id
  time: number
  /** The device clock was moved back since the attempt was stored, so `time` is a guess. */
  isGuessed?: boolean
  /** Milliseconds until the request times out. */
  timeLimit?: number
  /** The response was lost, so nobody waits for it any more. */
  isOver?: boolean
  /** The request has succeeded, and the customer has yet to use what they paid for. */
  isPaid?: boolean
  /** The storage was full, so other tabs didn't see the attempt, and couldn't correct it when they paid. */
  isUnshared?: boolean
}

type Read<Kind> = () => Promise<Kind[]>

const INTERVAL_S = 3

/** Returns the customer's id, which every attempt needs. If the profile isn't loaded, tries that first. */
export const identifyCustomer: Thunk<Promise<Id | undefined>> = async (dispatch, getState) => {
  if (!getUser(getState())) await dispatch(fetchUserProfile()).catch(() => undefined)
  return getUser(getState())?.id
}

/** Returns whether the attempt fitted into the storage. */
export const storeAttempt = <Kind extends Attempt>({ key, ...attempt }: Kind): Promise<boolean> =>
  safeStorage.setItem(key, JSON.stringify(attempt))

export const dropAttempt = ({ key }: Pick<Attempt, 'key'>): Promise<void> => safeStorage.removeItem(key).catch(() => undefined)

function parse<Value = Attempt>(text: string | null): Value | undefined {
  try {
    return (readJson(text ?? 'null') as Value | null) ?? undefined
  } catch {
    return undefined
  }
}

/** Returns the attempt as it is stored now: another tab may have changed or dropped it. Rejects if the storage can't be read. */
export async function readAttempt<Kind extends Attempt>({ key }: Kind): Promise<Kind | undefined> {
  const attempt = parse(await safeStorage.getItem(key))
  return attempt && ({ ...attempt, key } as Kind)
}

async function readOpen<Kind extends Attempt>(attempt: Kind): Promise<Kind | undefined> {
  const stored = await readAttempt(attempt).catch(() => undefined)
  return stored?.isPaid ? undefined : stored
}

export const isOpen = async (attempt: Attempt): Promise<boolean> => (await readOpen(attempt)) !== undefined

/** If the device clock was moved back since the attempt was stored, its age is unknown: treats the attempt as just timed out. */
function withKnownAge<Kind extends Attempt>(attempt: Kind): Kind {
  if (attempt.isPaid || !Number.isNaN(ageOf(attempt.time))) return attempt
  const dated = { ...attempt, time: Date.now() - (attempt.timeLimit ?? timeLimitOf()), isGuessed: true }
  storeAttempt(dated)
  return dated
}

/**
 * Returns the customer's own attempts of one kind, oldest first. Unpaid ones are dropped after their lifetime, in milliseconds.
 */
export async function readAttempts<Kind extends Attempt>(kind: string, lifetime: number, userId?: Id): Promise<Kind[]> {
  try {
    const keys = (await safeStorage.getAllKeys()).filter(key => key.startsWith(`${kind}:`))
    const entries = keys.length ? await safeStorage.multiGet(keys) : []
    const attempts = entries.flatMap(([key, text]) => {
      const attempt = parse(text)
      if (!attempt || (!attempt.isPaid && ageOf(attempt.time) > lifetime)) {
        dropAttempt({ key })
        return []
      }
      return attempt.userId === undefined || isSameId(attempt.userId, userId) ? [withKnownAge({ ...attempt, key })] : []
    })
    return attempts.sort((a, b) => a.time - b.time) as Kind[]
  } catch {
    return []
  }
}

/** Returns whether the response may still arrive. */
export const isAwaited = ({ isOver, time, timeLimit = timeLimitOf() }: Attempt) => !isOver && ageOf(time) < timeLimit

/** Changes attempts under a lock that all tabs share. Otherwise two tabs could each hand out what was paid for once. */
export const changeAttempts = <Result>(task: () => Promise<Result>): Promise<Result> => runExclusively('attempts', task)

const LAST_PAID = 'lastPaid'
/** Identifies this tab. */
const TAB = Math.random()
/** Presses in two tabs within this time count as one: nobody reads the question in the second tab that fast. */
const MOMENT_MS = 5000

/** Returns what an attempt is for. Attempts for the same thing differ only in the last part of their keys. */
const purposeOf = ({ key }: Pick<Attempt, 'key'>) => key.slice(0, key.lastIndexOf(':'))

interface Payment {
  wish: string
  /** When the customer pressed. */
  time: number
  /** When the success became known. */
  paidAt: number
  tab: number
}

/**
 * Returns whether another tab has paid for the same since the customer pressed here, or because they pressed there at the same
 * moment.
 */
export async function isPaidElsewhere(attempt: Pick<Attempt, 'key' | 'time'>): Promise<boolean> {
  const last = parse<Payment>(await safeStorage.getItem(LAST_PAID).catch(() => null))
  if (last?.wish !== purposeOf(attempt) || last.tab === TAB) return false
  const age = ageOf(attempt.time)
  return ageOf(last.paidAt) < age || ageOf(last.time) < age + MOMENT_MS
}

/**
 * Stores an attempt before it is sent, unless another tab was faster: two presses at the same moment pay only once. Returns
 * whether it was stored.
 */
export const storeIfFirst = (attempt: Attempt, isFree: () => Promise<boolean>): Promise<boolean> =>
  changeAttempts(async () => {
    const isFirst = (await isFree()) && !(await isPaidElsewhere(attempt))
    if (isFirst && !(await storeAttempt(attempt))) await storeAttempt({ ...attempt, isUnshared: true })
    return isFirst
  })

/**
 * Marks an attempt as lost, half a second after its request has failed. A reload also aborts requests, but the page is gone
 * before the half second is over. The attempt then isn't marked, and the reloaded page waits for its outcome.
 */
export async function markAsLost(attempt: Attempt): Promise<void> {
  await delay(0.5)
  await changeAttempts(async () => {
    const open = await readOpen(attempt)
    if (open) await storeAttempt({ ...open, isOver: true })
  })
}

/**
 * Looks for the outcome of requests from other tabs, or from before a reload, as long as their responses may arrive. Returns the
 * attempts that stay open.
 */
export async function waitForOutcomes<Kind extends Attempt>(read: Read<Kind>, look: () => Promise<unknown>): Promise<Kind[]> {
  let attempts = await read()
  while (attempts.some(isAwaited)) {
    await look()
    attempts = await read()
    if (!attempts.some(isAwaited)) break
    await delay(INTERVAL_S)
    attempts = await read()
  }
  return attempts
}

/** The outcome of an attempt, as far as the loaded data shows it. */
export type Outcome =
  | 'paid'
  /** The data has no trace of the payment. */
  | 'unpaid'
  /** The data that could show the payment hasn't been loaded. */
  | 'undecided'
  /** No data can show whether there was a payment. */
  | 'unclear'

/** The server may still book a request for this long after it has timed out. */
const STILL_BOOKED_MS = 90_000

/** Returns how many milliseconds after sending the server may still book a request. */
export const bookedWithin = ({ timeLimit = timeLimitOf() }: Pick<Attempt, 'timeLimit'>) => timeLimit + STILL_BOOKED_MS

/**
 * Ends the open attempts that are paid, or too old to be booked any more, and returns them with their outcome. Starts with the
 * newest: its response may still arrive, so no older attempt may take its payment.
 */
export const endDecided = <Kind extends Attempt>(
  read: Read<Kind>,
  loadedAt: number | null,
  judge: (attempt: Kind) => Outcome,
  pay: (attempt: Kind) => Promise<unknown>,
): Promise<{ attempt: Kind; outcome: Outcome }[]> =>
  changeAttempts(async () => {
    const ended: { attempt: Kind; outcome: Outcome }[] = []
    for (const { key } of (await read()).reverse()) {
      // Reads the attempt again, because each payment corrects the others.
      const attempt = (await read()).find(one => one.key === key)
      if (!attempt) continue
      const outcome = attempt.isUnshared && (await isPaidElsewhere(attempt)) ? 'unclear' : judge(attempt)
      const isLate = ageOf(attempt.time) - ageOf(loadedAt ?? 0) > bookedWithin(attempt)
      if (outcome === 'paid') await pay(attempt)
      else if (isLate && outcome !== 'undecided') await dropAttempt(attempt)
      else continue
      ended.push({ attempt, outcome })
    }
    return ended
  })

/** Stores a payment for other tabs, and corrects the other open attempts, so that none of them takes it for its own. */
export async function correctOthers<Kind extends Attempt>(paid: Kind, read: Read<Kind>, correct: (other: Kind) => Kind) {
  const last: Payment = { wish: purposeOf(paid), time: paid.time, paidAt: Date.now(), tab: TAB }
  await safeStorage.setItem(LAST_PAID, JSON.stringify(last))
  for (const other of await read()) await storeAttempt(correct(other))
}
