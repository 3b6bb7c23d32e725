import { showAlert } from '@app/device/alert'
import type { AlertButton } from '@app/device/alert/types'
import { isThrottled, readFailure } from '@app/resources'
import { t } from 'brivola.application/app/texts'
import { I18n } from 'brivola.i18n/app/I18n'
import { fieldErrors, isText } from './fieldErrors'

/** Translation keys or literal texts, by error code. */
type ErrorTable = Readonly<Record<string, string>>

const translated = (value: string): string => I18n.t(String(value), { defaultValue: value })

/**
 * Finds the text for an error or an error code. For a failed request, looks for its HTTP status first, then for its error code.
 */
function lookUp(error: unknown, table: ErrorTable): string | undefined {
  const { code, status, reason } = typeof error === 'string' ? { code: error } : readFailure(error)
  const found = (reason ? [status, code] : [code, status]).find(key => key !== undefined && Object.hasOwn(table, key))
  return found === undefined ? undefined : table[found]
}

const hasNoConnection = (error: unknown): boolean => ['network', 'offline', 'timeout'].includes(readFailure(error).reason ?? '')

/**
 * Returns a message that says how long to wait. The time comes from the server's sentence, such as "Expected available in 30
 * seconds.". The sentence itself isn't shown, because it may be in another language.
 */
function tooManyTries(error: unknown): string {
  const { data, message } = readFailure(error)
  const [, number, hours, minutes] = /(\d+)\s*(?:(h|st[du])|(min)|s(?:e|\b))/i.exec(`${Object(data).detail} ${message}`) ?? []
  if (!number) return t('tooManyTries.message')
  const seconds = Number(number) * (hours ? 3600 : minutes ? 60 : 1)
  if (seconds <= 120) return t('tooManyTries.seconds', { count: seconds })
  if (seconds <= 7200) return t('tooManyTries.minutes', { count: Math.ceil(seconds / 60) })
  return t('tooManyTries.hours', { count: Math.ceil(seconds / 3600) })
}

/** With a status of 500 or more the server is broken, and its texts are for developers. */
const isForCustomers = (error: unknown): boolean => (readFailure(error).status ?? 0) < 500

/**
 * Returns the server's message for the customer, if there is one. Customers read it instead of the app's own text. After too many
 * requests, they don't: see `tooManyTries`.
 */
export function getServerMessage(error: unknown): string | undefined {
  const { message } = readFailure(error)
  return isForCustomers(error) && !isThrottled(error) && isText(message) ? message : undefined
}

/** Returns the server's messages about single fields. */
const getFieldMessages = (error: unknown): string => (isForCustomers(error) ? fieldErrors(readFailure(error).data) : '')

/** Returns the message that explains a failure to the customer. */
export function getErrorMessage(error: unknown, errorMessages: ErrorTable): string {
  const message = getServerMessage(error)
  if (message) return message
  const found = lookUp(error, errorMessages)
  if (found) return translated(found)
  if (hasNoConnection(error)) return t('networkErrorMessage')
  if (isThrottled(error)) return tooManyTries(error)
  return getFieldMessages(error) || translated(errorMessages.UNEXPECTED_ERROR ?? '')
}

export function getErrorTitle(error: unknown, errorTitles: ErrorTable): string {
  const found = lookUp(error, errorTitles)
  if (found) return translated(found)
  if (hasNoConnection(error)) return t('networkErrorTitle')
  return isThrottled(error) ? t('tooManyTries.title') : translated(errorTitles.UNEXPECTED_ERROR ?? '')
}

/** Returns the server's explanation of why it has refused a request or some of its fields, if there is one for the customer. */
export function getExplanation(error: unknown): string | undefined {
  const { reason, code } = readFailure(error)
  // Errors from services of the device have messages for developers.
  if (reason !== 'refused') return undefined
  return getServerMessage(error) || (code ? undefined : getFieldMessages(error).trim() || undefined)
}

/** Returns the given texts, or others if the customer is offline, has tried too often, or should read the server's message. */
export function wordsFor(error: unknown, title: string, message: string): [title: string, message: string] {
  if (hasNoConnection(error) || isThrottled(error)) return [getErrorTitle(error, {}), getErrorMessage(error, {})]
  const explanation = getExplanation(error)
  // The given title may be "Unexpected error", which would contradict the server's explanation.
  return explanation ? [t('errorTitle'), explanation] : [title, message]
}

export const withHint = (message: string, hint?: string | false): string => (hint ? `${message}\n\n${hint}` : message)

/** Shows an alert that explains a failure, with the texts of the calling extension. */
export const alertError = (
  error: unknown,
  { errorTitles, errorMessages }: { errorTitles: ErrorTable; errorMessages: ErrorTable },
  hint?: string | false,
  buttons?: AlertButton[],
): void => showAlert(getErrorTitle(error, errorTitles), withHint(getErrorMessage(error, errorMessages), hint), buttons)

/** Returns the server's error code, or else the status, or else an empty string. */
export function getStatusCode(failure: unknown): string | number {
  const { code, status } = readFailure(failure)
  return code || status || ''
}
