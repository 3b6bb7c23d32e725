import { isOutdated } from '../state/load'
import { statusOf } from './status'

export const isBusy = (value: unknown): boolean => statusOf(value).busy !== false
/** True once the data has loaded or failed to load. */
export const isInitialized = (value: unknown): boolean => statusOf(value).initialized
/** True if the last load succeeded, and `invalidate` hasn't been called since. Expired data is still valid. */
export const isValid = (value: unknown): boolean => statusOf(value).valid
export const isError = (value: unknown): boolean => statusOf(value).error

/** True if the data was loaded successfully at least once, even if that was before the last app start. */
export const hasLoaded = (value: unknown): boolean => Boolean(statusOf(value).changedAt)
/** True if all loads have failed so far. Show an error then: an empty list or a zero would be misleading. */
export const hasOnlyFailed = (value: unknown): boolean => isInitialized(value) && !isValid(value) && !hasLoaded(value)

export const isExpired = (value: unknown): boolean => isOutdated(statusOf(value))

export const shouldRefresh = (value: unknown, ignoreError = false): boolean =>
  (!isValid(value) || isExpired(value)) && !isBusy(value) && (ignoreError || !isError(value))
