import { showAlert } from '@app/device/alert'
import { isThrottled, readFailure } from '@app/resources'
import { t } from 'brivola.application/app/texts'
import { I18n } from 'brivola.i18n/app/I18n'
import { fieldErrors } from './fieldErrors'

/** Error code → translation key, or a text that is shown as it is. */
type ErrorTable = Readonly<Record<string, string>>

const translated = (value: string): string => I18n.t(String(value), { defaultValue: value })

/** What the table says about the error, which may be a code itself. A status says more than the code beside it in a refusal. */
function lookUp(error: unknown, table: ErrorTable): string | undefined {
  const { code, status, reason } = typeof error === 'string' ? { code: error } : readFailure(error)
  const found = (reason ? [status, code] : [code, status]).find(key => key !== undefined && Object.hasOwn(table, key))
  return found === undefined ? undefined : table[found]
}

const hasNoConnection = (error: unknown): boolean => ['network', 'timeout'].includes(readFailure(error).reason ?? '')

/** The server's sentence is in a language of its own. Only the time in it counts: "Expected available in 30 seconds." */
function tooManyTries(error: unknown): string {
  const { data, message } = readFailure(error)
  const [, number, unit] = /(\d+)\s*(s|min)/i.exec(`${Object(data).detail} ${message}`) ?? []
  if (!number) return t('tooManyTries.message')
  const seconds = Number(number) * (unit?.toLowerCase() === 'min' ? 60 : 1)
  if (seconds <= 120) return t('tooManyTries.seconds', { count: seconds })
  return t('tooManyTries.minutes', { count: Math.ceil(seconds / 60) })
}

/** What to tell the customer about a failure. */
export function getErrorMessage(error: unknown, errorMessages: ErrorTable): string {
  const { message, data, status = 0 } = readFailure(error)
  // What a broken server says is for developers.
  const isForCustomers = status < 500
  if (message && isForCustomers && !isThrottled(error)) return message
  const found = lookUp(error, errorMessages)
  if (found) return translated(found)
  if (hasNoConnection(error)) return t('networkErrorMessage')
  if (isThrottled(error)) return tooManyTries(error)
  return (isForCustomers && fieldErrors(data)) || translated(errorMessages.UNEXPECTED_ERROR ?? '')
}

export function getErrorTitle(error: unknown, errorTitles: ErrorTable): string {
  const found = lookUp(error, errorTitles)
  if (found) return translated(found)
  if (hasNoConnection(error)) return t('networkErrorTitle')
  return isThrottled(error) ? t('tooManyTries.title') : translated(errorTitles.UNEXPECTED_ERROR ?? '')
}

/** For screens with words of their own: who has no connection, or has tried too often, reads that in their place. */
export const wordsFor = (error: unknown, title: string, message: string): [title: string, message: string] =>
  hasNoConnection(error) || isThrottled(error) ? [getErrorTitle(error, {}), getErrorMessage(error, {})] : [title, message]

/** Below what went wrong may stand what he can do about it. */
export const withHint = (message: string, hint?: string | false): string => (hint ? `${message}\n\n${hint}` : message)

/** Tells the customer what went wrong, in the words of the extension whose tables these are. */
export const alertError = (
  error: unknown,
  { errorTitles, errorMessages }: { errorTitles: ErrorTable; errorMessages: ErrorTable },
  hint?: string | false,
): void => showAlert(getErrorTitle(error, errorTitles), withHint(getErrorMessage(error, errorMessages), hint))

/** The server's error code, or the status where it sent none; empty when there is neither. */
export function getStatusCode(failure: unknown): string | number {
  const { code, status } = readFailure(failure)
  return code || status || ''
}
