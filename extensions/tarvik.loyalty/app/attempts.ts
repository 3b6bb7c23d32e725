import { storage } from '@app/device/storage'
import { timeLimitOf } from '@app/resources'
import { delay } from 'tarvik.vrelmont/app/device/timing'
import type { Id } from './records'
import { isSameId } from './rewards/rewardRules'

/**
 * A wish that the server would charge again if it were sent again. It is kept on the device before it is sent, and dropped once
 * its outcome is certain: whatever a reload, a killed app or a lost answer has left open is found there.
 */
export interface Attempt {
  /** Its kind, a colon, and what makes it different: two tabs would overwrite a list that they share. */
  key: string
  userId?: Id
  time: number
  /** Milliseconds that its answer may take. */
  timeLimit?: number
  /** Its answer was lost: nobody waits for it any more. */
  isOver?: boolean
}

type Read<Kind> = () => Promise<Kind[]>

const DAY_MS = 86_400_000
const INTERVAL_S = 3

/** Gives whether there was room for it. Without any a customer may have his wish all the same. */
export const keepAttempt = <Kind extends Attempt>({ key, ...attempt }: Kind): Promise<boolean> =>
  storage.setItem(key, JSON.stringify(attempt)).then(
    () => true,
    () => false,
  )

export const dropAttempt = ({ key }: Pick<Attempt, 'key'>): Promise<void> => storage.removeItem(key).catch(() => undefined)

/** Another tab may have ended it meanwhile. */
export const isOpen = async ({ key }: Pick<Attempt, 'key'>): Promise<boolean> =>
  (await storage.getItem(key).catch(() => null)) !== null

function parse(text: string | null): Attempt | undefined {
  try {
    return JSON.parse(text ?? 'null') ?? undefined
  } catch {
    return undefined
  }
}

/** Those of one kind that the customer has made since yesterday, the oldest first. */
export async function openAttempts<Kind extends Attempt>(kind: string, userId?: Id): Promise<Kind[]> {
  try {
    const keys = (await storage.getAllKeys()).filter(key => key.startsWith(`${kind}:`))
    const entries = keys.length ? await storage.multiGet(keys) : []
    const attempts = entries.flatMap(([key, text]) => {
      const attempt = parse(text)
      if (!attempt || Date.now() - attempt.time > DAY_MS) {
        dropAttempt({ key })
        return []
      }
      return attempt.userId === undefined || isSameId(attempt.userId, userId) ? [{ ...attempt, key }] : []
    })
    return attempts.sort((a, b) => a.time - b.time) as Kind[]
  } catch {
    return []
  }
}

/** Whether its answer may still come. A clock that was set back keeps nobody waiting. */
export const isAwaited = ({ isOver, time, timeLimit = timeLimitOf() }: Attempt) =>
  !isOver && Math.abs(Date.now() - time) < timeLimit

/** No answer has come. A reload breaks requests off as well: its page is gone before this, and the next one goes on waiting. */
export async function giveUp(attempt: Attempt): Promise<void> {
  await delay(0.5)
  if (await isOpen(attempt)) await keepAttempt({ ...attempt, isOver: true })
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

/** What the server shows nothing of by then has never reached it. */
const BOOKED_WITHIN_MS = 120_000

/** Goes through the open attempts with what was loaded at that time: `succeed` tells whether one has succeeded, and deals with it. */
export async function settle<Kind extends Attempt>(
  read: Read<Kind>,
  loadedAt: number | null,
  succeed: (attempt: Kind) => Promise<boolean>,
): Promise<void> {
  for (const { key } of await read()) {
    // Read anew: each that has succeeded changes what the others wait for.
    const attempt = (await read()).find(one => one.key === key)
    if (!attempt || (await succeed(attempt))) continue
    if ((loadedAt ?? 0) - attempt.time > BOOKED_WITHIN_MS) await dropAttempt(attempt)
  }
}

/** Ends one that has succeeded. What it has changed on the server must not be taken for the success of another one. */
export async function endAttempt<Kind extends Attempt>(attempt: Kind, read: Read<Kind>, correct: (other: Kind) => Kind) {
  await dropAttempt(attempt)
  for (const other of await read()) {
    if (await isOpen(other)) await keepAttempt(correct(other))
  }
}
