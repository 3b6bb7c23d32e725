import { isOutdated } from '../state/load'
import { statusOf } from './status'

export const isBusy = (value: unknown): boolean => statusOf(value).busy !== false
/** True once a load has ended, successfully or not. */
export const isInitialized = (value: unknown): boolean => statusOf(value).initialized
/** True if the last load succeeded and nothing has been invalidated since. Expired values are still valid. */
export const isValid = (value: unknown): boolean => statusOf(value).valid
export const isError = (value: unknown): boolean => statusOf(value).error

/** True if any load has succeeded, in this run or an earlier one. */
export const hasLoaded = (value: unknown): boolean => Boolean(statusOf(value).changedAt)
/** True if every load so far has failed, so that an empty list or a zero doesn't mean "none". */
export const hasOnlyFailed = (value: unknown): boolean => isInitialized(value) && !isValid(value) && !hasLoaded(value)

export const isExpired = (value: unknown): boolean => isOutdated(statusOf(value))

export const shouldRefresh = (value: unknown, ignoreError = false): boolean =>
  (!isValid(value) || isExpired(value)) && !isBusy(value) && (ignoreError || !isError(value))
