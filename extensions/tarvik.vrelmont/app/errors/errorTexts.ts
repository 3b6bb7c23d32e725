import { I18n } from 'brivola.i18n/app/I18n'
import { fieldErrors } from './fieldErrors'

/** Error code → translation key, or a text that is shown as it is. */
export type ErrorTable = Readonly<Record<string, string>>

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

/** What to tell the customer about a failure. */
export function getErrorMessage(error: any, errorMessages: ErrorTable): string {
  const known = typeof error === 'string' ? lookUp(error, errorMessages) : undefined
  if (known) return translated(known)
  // A sentence that came with the error is for the customer, and in his language already.
  if (typeof error === 'object' && error !== null && 'message' in error && error.message !== undefined) return error.message
  const found = lookUp(error, errorMessages)
  if (found) return translated(found)
  return fieldErrors(error?.payload?.response?.data) || translated(errorMessages.UNEXPECTED_ERROR ?? '')
}

export const getErrorTitle = (error: any, errorTitles: ErrorTable): string =>
  translated(lookUp(error, errorTitles) ?? errorTitles.UNEXPECTED_ERROR ?? '')
