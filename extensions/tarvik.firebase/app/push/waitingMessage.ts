import { ageOf } from '@app/device/clock'
import { storage } from '@app/device/storage'
import { readStored } from '@app/device/storage/changeStored'
import { kindOf } from '@app/resources'
import type { DeepLinkPayload } from 'tarvik.vrelmont/app/links/payload'

const KEY = 'waiting_push_message'
/** Customers no longer expect an older message to open. */
const MAX_AGE_MS = 3_600_000

const logFailure = (error: unknown) => console.log('The tapped push message was not stored or removed:', kindOf(error))

/**
 * Keeps a tapped message until its target opens. If the app was started offline, it restarts when the connection is back, and then
 * phones don't return the message again.
 */
export const waitingMessage = {
  /** A message that was read from here and has to wait again keeps the time of the tap. */
  store: (payload: DeepLinkPayload) =>
    storage.setItem(KEY, JSON.stringify({ tappedAt: Date.now(), ...payload })).catch(logFailure),
  forget: () => storage.removeItem(KEY).catch(logFailure),
  async read(): Promise<DeepLinkPayload | undefined> {
    const payload = Object(await readStored(KEY).catch(logFailure))
    return ageOf(payload.tappedAt) <= MAX_AGE_MS ? payload : undefined
  },
}
