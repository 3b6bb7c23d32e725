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

/** Returns whether the data has expired. Data with a load time in the future, due to a wrong clock, counts as expired. */
export const isOutdated = ({ changedAt, expiresAt }: Load): boolean =>
  expiresAt !== null && (expiresAt < Date.now() || Number.isNaN(ageOf(changedAt ?? 0)))

/** Returns whether a result belongs to the latest request, or was put into the store without a request. */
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
      // With `busy: false`, the response to a request in flight will be ignored. It may be in the old language, or otherwise
      // outdated.
      return { ...load, busy: false, valid: false, error: false }
    case CLEAR:
      return neverRequested
    case EXPIRE: {
      const isOld = load.expiresAt !== 0 && isOutdated(load)
      // Resetting `error` makes failed loads start again, so that customers don't have to retry themselves.
      return isOld || load.error ? { ...load, error: false, expiresAt: isOld ? 0 : load.expiresAt } : load
    }
    default:
      return load
  }
}
