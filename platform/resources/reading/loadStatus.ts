import { isOutdated } from '../state/load'
import { statusOf } from './status'

export const isBusy = (value: unknown): boolean => statusOf(value).busy !== false
/** A load has ended, successfully or not. */
export const isInitialized = (value: unknown): boolean => statusOf(value).initialized
/** The last load succeeded and nothing was invalidated; what has expired is still valid. */
export const isValid = (value: unknown): boolean => statusOf(value).valid
export const isError = (value: unknown): boolean => statusOf(value).error

/** Some load has succeeded, in this run or an earlier one. */
export const isFound = (value: unknown): boolean => Boolean(statusOf(value).changedAt)
/** Every load so far has failed: what is missing is no "none", and no zero. */
export const isMissing = (value: unknown): boolean => isInitialized(value) && !isValid(value) && !isFound(value)

export const isExpired = (value: unknown): boolean => isOutdated(statusOf(value))

export const shouldRefresh = (value: unknown, ignoreError = false): boolean =>
  (!isValid(value) || isExpired(value)) && !isBusy(value) && (ignoreError || !isError(value))
