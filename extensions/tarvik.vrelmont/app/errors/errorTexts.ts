import { showAlert } from '@app/device/alert'
import { t } from 'brivola.application/app/texts'
import { I18n } from 'brivola.i18n/app/I18n'
import { fieldErrors } from './fieldErrors'

/** Error code → translation key, or a text that is shown as it is. */
type ErrorTable = Readonly<Record<string, string>>

const entryOf = (table: ErrorTable, code: unknown): string | undefined =>
  (typeof code === 'string' || typeof code === 'number') && Object.hasOwn(table, code) ? table[code] : undefined

const translated = (value: string): string => I18n.t(String(value), { defaultValue: value })

/** What the table says about the error: by its own code, its status, or the code in the server's answer. */
function lookUp(error: any, table: ErrorTable): string | undefined {
  if (typeof error === 'string') return entryOf(table, error)
  const { response } = error?.payload ?? {}
  const serverCode = response?.code || response?.data?.code
  return (
    entryOf(table, error?.code) ??
    entryOf(table, error?.status || error?.payload?.status) ??
    (typeof serverCode === 'string' ? entryOf(table, serverCode) : undefined)
  )
}

const hasNoConnection = (error: any): boolean => ['network', 'timeout'].includes(error?.payload?.reason)
const statusOf = (error: any): number => error?.payload?.status ?? error?.status ?? 0

/** A sentence that the server sent for the customer. What an exception or a broken server says is for developers. */
function sentenceOf(error: any): string | undefined {
  const isForCustomers = typeof error?.message === 'string' && !(error instanceof Error) && statusOf(error) < 500
  return (isForCustomers && error.message.trim()) || undefined
}

/** What to tell the customer about a failure. */
export function getErrorMessage(error: any, errorMessages: ErrorTable): string {
  const sentence = sentenceOf(error)
  if (sentence) return sentence
  const found = lookUp(error, errorMessages)
  if (found) return translated(found)
  if (hasNoConnection(error)) return t('networkErrorMessage')
  const remarks = statusOf(error) < 500 ? fieldErrors(error?.payload?.response?.data) : ''
  return remarks || translated(errorMessages.UNEXPECTED_ERROR ?? '')
}

export function getErrorTitle(error: any, errorTitles: ErrorTable): string {
  const found = lookUp(error, errorTitles)
  return !found && hasNoConnection(error) ? t('networkErrorTitle') : translated(found ?? errorTitles.UNEXPECTED_ERROR ?? '')
}

/** Tells the customer what went wrong, in the words of the extension whose tables these are. */
export const alertError = (error: unknown, tables: { errorTitles: ErrorTable; errorMessages: ErrorTable }): void =>
  showAlert(getErrorTitle(error, tables.errorTitles), getErrorMessage(error, tables.errorMessages))

/** The server's error code, or the status where it sent none; empty when there is neither. */
export const getStatusCode = (failure: any): string | number =>
  failure?.payload?.response?.data?.code || failure?.payload?.response?.code || failure?.payload?.status || failure?.status || ''
