import { showAlert } from '@app/device/alert'
import { readFailure } from '@app/resources'
import { getErrorMessage, getErrorTitle, getStatusCode } from 'tarvik.vrelmont/app/errors/errorTexts'
import { remarksByField } from 'tarvik.vrelmont/app/errors/fieldErrors'
import { alertFailure, errorMessages, errorTitles } from '../errorTexts'
import { t } from '../texts'
import { type FieldName, fieldsNamed, isProfileField, profileFields } from './profileFields'

/** Codes that are about one field. */
const fieldOfCode: Record<string, FieldName> = {
  USER_ALREADY_EXISTS: 'email',
  INVALID_EMAIL: 'email',
  INVALID_PASSWORD: 'password',
  HAS_FIRST_PASSWORD: 'password',
  GENDER_REQUIRED: 'gender',
}

/** The field of a form behind a name that the server uses. */
export const fieldSentAs = (name: string): string =>
  Object.entries(profileFields).find(([, { sentAs }]) => sentAs === name)?.[0] ?? fieldsNamed(name)[0] ?? name

/** What the server found wrong, by field of the form. */
export function findFaults(error: unknown, code = getStatusCode(error)): Record<string, string> {
  if (Object.hasOwn(fieldOfCode, code)) return { [fieldOfCode[code]!]: getErrorMessage(error, errorMessages) }
  const { status, data } = readFailure(error)
  const remarks = status === 400 ? remarksByField(data) : {}
  return Object.fromEntries(Object.entries(remarks).map(([name, text]) => [fieldSentAs(name), text]))
}

const labelled = (name: string, text: string) => (isProfileField(name) ? `${t(profileFields[name].text)}: ${text}` : text)

/** Tells why the server did not take what a profile form has sent, and gives what is wrong by field, so that the form marks it. */
export function alertRefusal(error: unknown): Record<string, string> {
  const code = getStatusCode(error)
  const faults = findFaults(error, code)
  const isExplained = Boolean(readFailure(error).message) || Object.hasOwn(errorMessages, code) || !Object.keys(faults).length
  if (isExplained) alertFailure(error)
  else {
    const lines = Object.entries(faults).map(([name, text]) => labelled(name, text))
    showAlert(getErrorTitle(error, errorTitles), lines.join('\n'))
  }
  return faults
}
