import { ageOf } from '@app/device/clock'
import { runExclusively } from '@app/device/turns'
import { readJson, type Thunk, timeLimitOf } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import { safeStorage } from 'brivola.persist/app/safeStorage'
import { fetchUserProfile } from 'tarvik.auth/app/state/requests'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import type { Id } from './records'
import { isSameId } from './rewards/rewardRules'

// A request that costs points again when it is sent again is an attempt. Each one has a record on the device, which outlives reloads:
//
// - stored: before the request is sent, so that no tab sends a second one
// - sent: its answer may still come, and everybody waits for it (`isAwaited`)
// - paid: it has succeeded (`isPaid`), and the record stays until the customer has used what was paid for
// - lost: no answer came (`isOver`), and whatever is loaded later may show that it has succeeded
// - dropped: it was refused, has nothing left to use, or never reached the server

export interface Attempt {
  /** Its kind, a colon, and what makes it different: two tabs would overwrite a list that they share. */
  key: string
  userId?: Id
  time: number
  /** A clock that was ahead noted it, so `time` is a guess: nobody knows how long ago the customer has asked. */
  isGuessed?: boolean
  /** Milliseconds that its answer may take. */
  timeLimit?: number
  /** Its answer was lost: nobody waits for it any more. */
  isOver?: boolean
  /** It has succeeded, and the customer has yet to take what he paid for. */
  isPaid?: boolean
}

type Read<Kind> = () => Promise<Kind[]>

const INTERVAL_S = 3

/** What he pays for is his: where his profile has failed to load, it is loaded first. Undefined when it can't be. */
export const identifyCustomer: Thunk<Promise<Id | undefined>> = async (dispatch, getState) => {
  if (!getUser(getState())) await dispatch(fetchUserProfile()).catch(() => undefined)
  return getUser(getState())?.id
}

export const keepAttempt = <Kind extends Attempt>({ key, ...attempt }: Kind): Promise<void> =>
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

/** One that was noted by a clock that was ahead counts as one whose answer has just failed to come. */
function withKnownAge<Kind extends Attempt>(attempt: Kind): Kind {
  if (attempt.isPaid || !Number.isNaN(ageOf(attempt.time))) return attempt
  const dated = { ...attempt, time: Date.now() - (attempt.timeLimit ?? timeLimitOf()), isGuessed: true }
  keepAttempt(dated)
  return dated
}

/** Those of one kind that are the customer's own, the oldest first. Without an outcome they end after a time. */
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

/** Whether its answer may still come. */
export const isAwaited = ({ isOver, time, timeLimit = timeLimitOf() }: Attempt) => !isOver && ageOf(time) < timeLimit

/** Whoever changes attempts does it in his turn: two tabs would give out twice what was paid for once. */
export const changeAttempts = <Result>(task: () => Promise<Result>): Promise<Result> => runExclusively('attempts', task)

const LAST_PAID = 'lastPaid'
/** Tells tabs apart. */
const TAB = Math.random()
/** Two presses in two tabs within this time are one wish: nobody reads the question in the second tab so fast. */
const MOMENT_MS = 5000

/** Attempts of the same wish differ in the end of their keys. */
const wishOf = ({ key }: Pick<Attempt, 'key'>) => key.slice(0, key.lastIndexOf(':'))

interface Payment {
  wish: string
  /** When it was asked for. */
  time: number
  /** When that was known to have succeeded. */
  paidAt: number
  tab: number
}

/** Whether another tab has paid for the same since the customer has pressed here, or was asked for it in the same moment. */
export async function isPaidElsewhere(attempt: Pick<Attempt, 'key' | 'time'>): Promise<boolean> {
  const last = parse<Payment>(await safeStorage.getItem(LAST_PAID).catch(() => null))
  if (last?.wish !== wishOf(attempt) || last.tab === TAB) return false
  const age = ageOf(attempt.time)
  return ageOf(last.paidAt) < age || ageOf(last.time) < age + MOMENT_MS
}

/** Keeps one that is about to be sent, unless another tab was faster: two presses in the same moment pay once. Gives whether it did. */
export const keepFirst = (attempt: Attempt, isFree: () => Promise<boolean>): Promise<boolean> =>
  changeAttempts(async () => {
    const isFirst = (await isFree()) && !(await isPaidElsewhere(attempt))
    if (isFirst) await keepAttempt(attempt)
    return isFirst
  })

/**
 * Notes that no answer has come, half a second later. A reload breaks requests off as well, but then the page is gone by that time:
 * nothing is noted, and the reloaded page waits for the outcome.
 */
export async function giveUp(attempt: Attempt): Promise<void> {
  await delay(0.5)
  await changeAttempts(async () => {
    const open = await readOpen(attempt)
    if (open) await keepAttempt({ ...open, isOver: true })
  })
}

/** For attempts that were sent elsewhere: looks for their outcome as long as an answer may come. Gives those that stay open. */
export async function follow<Kind extends Attempt>(read: Read<Kind>, look: () => Promise<unknown>): Promise<Kind[]> {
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

/** What has become of one, as far as anything tells. */
export type Outcome =
  | 'paid'
  /** The server shows nothing of it. */
  | 'unpaid'
  /** What would tell could not be loaded. */
  | 'unasked'
  /** Nothing can tell. */
  | 'unclear'

/** The server may book a request for so long after nobody waits for its answer any more. */
const STILL_BOOKED_MS = 90_000

/** A request of which the server shows nothing so many milliseconds after its sending has never reached it. */
export const bookedWithin = ({ timeLimit = timeLimitOf() }: Pick<Attempt, 'timeLimit'>) => timeLimit + STILL_BOOKED_MS

/**
 * Ends the open attempts whose outcome is known, and gives those with it. The newest come first: while its answer is still to
 * come, nobody else may be given what it has paid for.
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
      // Read anew: each that has succeeded changes what the others wait for.
      const attempt = (await read()).find(one => one.key === key)
      if (!attempt) continue
      const outcome = judge(attempt)
      const isLate = ageOf(attempt.time) - ageOf(loadedAt ?? 0) > bookedWithin(attempt)
      if (outcome === 'paid') await pay(attempt)
      else if (isLate && outcome !== 'unasked') await dropAttempt(attempt)
      else continue
      ended.push({ attempt, outcome })
    }
    return ended
  })

/** Corrects the other open attempts once one has succeeded: none of them may take that one's payment for its own. */
export async function tellOthers<Kind extends Attempt>(paid: Kind, read: Read<Kind>, correct: (other: Kind) => Kind) {
  const last: Payment = { wish: wishOf(paid), time: paid.time, paidAt: Date.now(), tab: TAB }
  await safeStorage.setItem(LAST_PAID, JSON.stringify(last))
  for (const other of await read()) await keepAttempt(correct(other))
}
