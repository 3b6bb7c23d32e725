import { ageOf } from '@app/device/clock'
import { CLEAR, EXPIRE, FAILURE, INVALIDATE, REQUEST, SUCCESS } from '../requests/actions'
import type { Load, Meta, Options } from '../types'

export const neverRequested: Load = {
  busy: false,
  initialized: false,
  valid: false,
  error: false,
  changedAt: null,
  expiresAt: null,
}

/** True if the data has expired, or if its age is unknown because the clock was changed. */
export const isOutdated = ({ changedAt, expiresAt }: Load): boolean =>
  expiresAt !== null && (expiresAt < Date.now() || Number.isNaN(ageOf(changedAt ?? 0)))

/** Answers only count if they belong to the newest request. Changes without a request always count. */
export const isCurrent = (load: Load, { request }: Meta) => request === undefined || load.busy === request

export function reduceLoad(load: Load = neverRequested, action: any, { expirationTime }: Options = {}): Load {
  const meta: Meta | undefined = action.meta
  const isOvertaken = meta && action.type !== REQUEST && !isCurrent(load, meta)
  if (isOvertaken) return load
  const busy = meta?.request === undefined ? load.busy : false
  switch (action.type) {
    case REQUEST:
      return { ...load, busy: meta!.request! }
    case SUCCESS: {
      const now = Date.now()
      const expiresAt = expirationTime === undefined ? null : now + expirationTime * 1000
      return { busy, initialized: true, valid: true, error: false, changedAt: now, expiresAt }
    }
    case FAILURE:
      return meta!.append ? { ...load, busy, error: true } : { ...load, busy, initialized: true, valid: false, error: true }
    case INVALIDATE:
      // An answer still in flight may be in the old language, or from before the change.
      return { ...load, busy: false, valid: false, error: false }
    case CLEAR:
      return neverRequested
    case EXPIRE: {
      const isOld = load.expiresAt !== 0 && isOutdated(load)
      // Failed loads are also due, so that customers don't have to retry themselves.
      return isOld || load.error ? { ...load, error: false, expiresAt: isOld ? 0 : load.expiresAt } : load
    }
    default:
      return load
  }
}
