import { showAlert } from '@app/device/alert'
import { readFailure } from '@app/resources'
import { getStore } from 'brivola.redux/app/store'
import { getErrorMessage, getErrorTitle, getStatusCode } from 'tarvik.vrelmont/app/errors/errorTexts'
import { messagesByField } from 'tarvik.vrelmont/app/errors/fieldErrors'
import { alertFailure, errorMessages, errorTitles } from '../errorTexts'
import { getCustomUserFields } from '../state/selectors'
import { t } from '../texts'
import { type FieldName, fieldsNamed, isProfileField, profileFields } from './profileFields'

/** Error codes that concern a single field. */
const fieldOfCode: Record<string, FieldName> = {
  USER_ALREADY_EXISTS: 'email',
  PHONE_NUMBER_TAKEN: 'phone',
  INVALID_EMAIL: 'email',
  INVALID_PASSWORD: 'password',
  HAS_FIRST_PASSWORD: 'password',
  GENDER_REQUIRED: 'gender',
}

/** Converts a field's name in the server's response to its name in the form. */
export const formNameOf = (name: string): string =>
  Object.entries(profileFields).find(([, { sentAs }]) => sentAs === name)?.[0] ?? fieldsNamed(name)[0] ?? name

/** Turns "the account exists" into "the phone number is taken" if the form sent no email address. */
function clarify(error: unknown, sent: string[]): unknown {
  const isNumber = getStatusCode(error) === 'USER_ALREADY_EXISTS' && sent.includes('phone') && !sent.includes('email')
  return isNumber ? { code: 'PHONE_NUMBER_TAKEN' } : error
}

/** Returns the server's error messages, by the fields' names in the form. */
export function findFieldErrors(failure: unknown, sent: string[]): Record<string, string> {
  const error = clarify(failure, sent)
  const code = getStatusCode(error)
  if (Object.hasOwn(fieldOfCode, code)) return { [fieldOfCode[code]!]: getErrorMessage(error, errorMessages) }
  const { status, data } = readFailure(error)
  const messages = status === 400 ? messagesByField(data) : {}
  return Object.fromEntries(Object.entries(messages).map(([name, text]) => [formNameOf(name), text]))
}

function labelled(name: string, text: string): string {
  const label = isProfileField(name)
    ? t(profileFields[name].text)
    : getCustomUserFields(getStore().getState())?.find(({ key }) => key === name)?.name
  return label ? `${label}: ${text}` : text
}

/**
 * Shows an alert with the server's reason for rejecting the answers. Returns the errors by field, so that the form can mark them.
 */
export function alertFieldErrors(failure: unknown, sent: string[]): Record<string, string> {
  const error = clarify(failure, sent)
  const faults = findFieldErrors(error, sent)
  const isExplained =
    Boolean(readFailure(error).message) || Object.hasOwn(errorMessages, getStatusCode(error)) || !Object.keys(faults).length
  if (isExplained) alertFailure(error)
  else {
    const lines = Object.entries(faults).map(([name, text]) => labelled(name, text))
    showAlert(getErrorTitle(error, errorTitles), lines.join('\n'))
  }
  return faults
}
