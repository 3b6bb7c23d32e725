import { ageOf } from '@app/device/clock'
import { runExclusively } from '@app/device/turns'
import { isBusy, isSameId, readJson, type State, statusOf, type Thunk, timeLimitOf } from '@app/resources'
import { getUser } from 'brivola.application/app/customer/selectors'
import { safeStorage } from 'brivola.persist/app/safeStorage'
import { fetchUserProfile } from 'tarvik.auth/app/state/requests'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import type { Id } from './records'

// An attempt is a request that redeems a reward or sends points to a friend. If it were sent twice, the customer would pay twice.
// So each attempt has a record on the device, which survives reloads. ("Tab" means a browser tab.) The record's states:
//
// - stored: written before the request is sent, so that no other tab sends the same request
// - in flight: the response may still arrive, and all tabs wait for it (`isAwaited`)
// - paid: the request has succeeded (`isPaid`). The record stays until the customer has used what they paid for
// - lost: no response arrived (`isOver`). Data that is loaded later may show that the request has succeeded
// - dropped: the record is deleted, because the request was rejected or never reached the server, or because the customer has
//   used what they paid for

export interface Attempt {
  /** The storage key: the kind of request, a colon, and a unique part. */
  key: string
  userId?: Id
  time: number
  /** True if `time` is only a guess, because the device clock was moved back after the attempt was stored. */
  isGuessed?: boolean
  /** Milliseconds until the request times out. */
  timeLimit?: number
  /** The response was lost. */
  isOver?: boolean
  /** The customer has paid for a voucher, and hasn't used it yet. */
  isPaid?: boolean
  /** The storage was full when the request was sent, so other browser tabs don't know this attempt. */
  isUnshared?: boolean
}

type Read<Kind> = () => Promise<Kind[]>

const INTERVAL_S = 3

/** Returns the customer's id, which every attempt needs. Loads the profile first if it is missing. */
export const identifyCustomer: Thunk<Promise<Id | undefined>> = async (dispatch, getState) => {
  if (!getUser(getState())) await dispatch(fetchUserProfile()).catch(() => undefined)
  return getUser(getState())?.id
}

const LONGEST_TEXT = 50_000

/**
 * Stores an attempt, without very long texts. Returns false if the storage is full.
 *
 * A reward's description can contain photos. Android can't read entries of more than 2 MB, so the attempt would be lost. Vouchers
 * don't show such texts.
 */
export const storeAttempt = <Kind extends Attempt>({ key, ...attempt }: Kind): Promise<boolean> =>
  safeStorage.setItem(
    key,
    JSON.stringify(attempt, (_, value) => (typeof value === 'string' && value.length > LONGEST_TEXT ? undefined : value)),
  )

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

/** If the device clock was moved back, an attempt's age is unknown. Its request then counts as just timed out. */
function withKnownAge<Kind extends Attempt>(attempt: Kind): Kind {
  if (attempt.isPaid || !Number.isNaN(ageOf(attempt.time))) return attempt
  const dated = { ...attempt, time: Date.now() - (attempt.timeLimit ?? timeLimitOf()), isGuessed: true }
  storeAttempt(dated)
  return dated
}

/**
 * Returns the customer's attempts of one kind, such as "redeeming", oldest first. Deletes attempts that are older than
 * `lifetime`, in ms, unless they have succeeded.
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

/** Returns whether the attempt's response may still arrive. */
export const isAwaited = ({ isOver, time, timeLimit = timeLimitOf() }: Attempt) => !isOver && ageOf(time) < timeLimit

/**
 * Runs a task that changes attempts, under a lock that all browser tabs share. Without the lock, two tabs could each show a
 * voucher for the same payment.
 */
export const changeAttempts = <Result>(task: () => Promise<Result>): Promise<Result> => runExclusively('attempts', task)

const LAST_PAID = 'lastPaid'
/** Identifies this browser tab. */
const TAB = Math.random()
/** Pressing the button in two browser tabs within this time counts as a double tap. A deliberate second purchase takes longer. */
const MOMENT_MS = 5000

/** Returns an attempt's key without its unique last part, for example "redeeming:5" for every attempt to redeem reward 5. */
const purposeOf = ({ key }: Pick<Attempt, 'key'>) => key.slice(0, key.lastIndexOf(':'))

/** The latest payment of all tabs. */
interface Payment {
  /** Says what was paid for, such as "redeeming:5" for reward 5. Don't rename this field: devices have stored it. */
  wish: string
  /** When the customer pressed the button. */
  time: number
  /** When the app learned that the payment has succeeded. */
  paidAt: number
  tab: number
}

/** Returns whether the customer has just paid for the same thing in another browser tab. */
export async function isPaidInOtherTab(attempt: Pick<Attempt, 'key' | 'time'>): Promise<boolean> {
  const last = parse<Payment>(await safeStorage.getItem(LAST_PAID).catch(() => null))
  if (last?.wish !== purposeOf(attempt) || last.tab === TAB) return false
  const age = ageOf(attempt.time)
  return ageOf(last.paidAt) < age || ageOf(last.time) < age + MOMENT_MS
}

/**
 * Stores an attempt before its request is sent. If another browser tab was faster, returns false and stores nothing. So even if
 * customers press the button in two tabs at the same time, they pay only once.
 */
export const storeIfFirst = (attempt: Attempt, canSend: () => Promise<boolean>): Promise<boolean> =>
  changeAttempts(async () => {
    const isFirst = (await canSend()) && !(await isPaidInOtherTab(attempt))
    if (isFirst && !(await storeAttempt(attempt))) await storeAttempt({ ...attempt, isUnshared: true })
    return isFirst
  })

/** Marks an attempt as lost after half a second. If a reload has aborted the request, the page is gone before that. */
export async function markAsLost(attempt: Attempt): Promise<void> {
  await delay(0.5)
  await changeAttempts(async () => {
    const stored = await readAttempt(attempt).catch(() => undefined)
    if (stored && !stored.isPaid) await storeAttempt({ ...stored, isOver: true })
  })
}

/**
 * Calls `check` every few seconds, until all requests in flight have an outcome or have timed out. Returns the attempts without
 * an outcome.
 */
export async function waitForOutcomes<Kind extends Attempt>(read: Read<Kind>, check: () => Promise<unknown>): Promise<Kind[]> {
  let attempts = await read()
  while (attempts.some(isAwaited)) {
    await check()
    attempts = await read()
    if (!attempts.some(isAwaited)) break
    await delay(INTERVAL_S)
    attempts = await read()
  }
  return attempts
}

/**
 * Loads data that can show the outcome of an attempt. Returns false if they can't be loaded.
 *
 * If the app requests the same data again in the meantime, the store ignores the response to the first request. So this waits for
 * the next one. Old data would not show the payment, and the customer would pay twice.
 */
export const loadEvidence =
  (load: Thunk<Promise<unknown>>, select: (state: State) => unknown): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const start = Date.now()
    const isLoaded = () => (statusOf(select(getState())).changedAt ?? 0) >= start
    await dispatch(load).catch(() => undefined)
    while (!isLoaded() && isBusy(select(getState()))) await delay(0.2)
    return isLoaded()
  }

/** The outcome of an attempt, judged by the data that the app has loaded. */
export type Outcome =
  | 'paid'
  /** The data has no trace of the payment. */
  | 'unpaid'
  /** Not known yet: the necessary data hasn't been loaded. */
  | 'undecided'
  /** No data can show whether there was a payment. */
  | 'unclear'

/** After a request has timed out, a slow server may still process it for this long. */
const LATE_PROCESSING_MS = 90_000

/** Returns for how many milliseconds the server may process a request. */
export const maxProcessingTime = ({ timeLimit = timeLimitOf() }: Pick<Attempt, 'timeLimit'>) => timeLimit + LATE_PROCESSING_MS

/**
 * Finds out which open attempts have succeeded, and closes them. Also deletes attempts that are too old for the server to
 * process. Returns all attempts that were closed or deleted, with their outcome.
 *
 * Checks the newest attempt first, so that its payment doesn't count for an older one.
 */
export const settleAttempts = <Kind extends Attempt>(
  read: Read<Kind>,
  loadedAt: number | null,
  judge: (attempt: Kind) => Outcome,
  onPaid: (attempt: Kind) => Promise<unknown>,
): Promise<{ attempt: Kind; outcome: Outcome }[]> =>
  changeAttempts(async () => {
    const settled: { attempt: Kind; outcome: Outcome }[] = []
    for (const { key } of (await read()).reverse()) {
      // Reads the attempt again, because `onPaid` may have changed it.
      const attempt = (await read()).find(one => one.key === key)
      if (!attempt) continue
      const outcome = attempt.isUnshared && (await isPaidInOtherTab(attempt)) ? 'unclear' : judge(attempt)
      const isLate = ageOf(attempt.time) - ageOf(loadedAt ?? 0) > maxProcessingTime(attempt)
      if (outcome === 'paid') await onPaid(attempt)
      else if (isLate && outcome !== 'undecided') await dropAttempt(attempt)
      else continue
      settled.push({ attempt, outcome })
    }
    return settled
  })

/** When the customer last got what they had paid for, by its purpose. */
const deliveredAt = new Map<string, number>()

export const markAsDelivered = (attempt: Pick<Attempt, 'key'>) => void deliveredAt.set(purposeOf(attempt), Date.now())

/**
 * Returns whether an earlier payment for the same thing was delivered after the customer had pressed the button, for example while
 * they were asked to confirm. They didn't know about that payment, so the app must not charge them again.
 */
export const isDeliveredSince = (attempt: Pick<Attempt, 'key'>, pressedAt: number): boolean =>
  ageOf(deliveredAt.get(purposeOf(attempt)) ?? 0) < ageOf(pressedAt)

/** Tells other browser tabs about a payment. Updates the other open attempts, so that it doesn't count for them, too. */
export async function recordPayment<Kind extends Attempt>(paid: Kind, read: Read<Kind>, update: (other: Kind) => Kind) {
  const last: Payment = { wish: purposeOf(paid), time: paid.time, paidAt: Date.now(), tab: TAB }
  await safeStorage.setItem(LAST_PAID, JSON.stringify(last))
  for (const other of await read()) await storeAttempt(update(other))
}
