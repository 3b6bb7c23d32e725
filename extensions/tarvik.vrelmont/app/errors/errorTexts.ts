import { showAlert } from '@app/device/alert'
import { readFailure } from '@app/resources'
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

/** Who has tried too often learns it, and how long he has to wait, beside the fields. */
const limitText = (status: number, data: unknown): string => {
  const { detail } = Object(data)
  return status === 429 && typeof detail === 'string' ? detail : ''
}

/** What to tell the customer about a failure. */
export function getErrorMessage(error: unknown, errorMessages: ErrorTable): string {
  const { message, data, status = 0 } = readFailure(error)
  // What a broken server says is for developers.
  const isForCustomers = status < 500
  if (message && isForCustomers) return message
  const found = lookUp(error, errorMessages)
  if (found) return translated(found)
  if (hasNoConnection(error)) return t('networkErrorMessage')
  return (isForCustomers && (limitText(status, data) || fieldErrors(data))) || translated(errorMessages.UNEXPECTED_ERROR ?? '')
}

export function getErrorTitle(error: unknown, errorTitles: ErrorTable): string {
  const found = lookUp(error, errorTitles)
  return !found && hasNoConnection(error) ? t('networkErrorTitle') : translated(found ?? errorTitles.UNEXPECTED_ERROR ?? '')
}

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
