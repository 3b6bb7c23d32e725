import { createTexts } from 'brivola.i18n/app/texts'
import { ext } from './names'
import { de } from './translations/de'
import { en } from './translations/en'

export const { t, brivola } = createTexts(ext(), { de: () => de, en: () => en, formal: () => import('./translations/formal') })

export const errorTitles = Object.freeze({
  UNEXPECTED_ERROR: ext('errorTitles.unexpectedError'),
  REQUIRED_FIELDS_MISSING: ext('errorTitles.requiredFieldsMissing'),
  EMAIL_INVALID: ext('errorTitles.invalidEmailAddress'),
})
export const errorMessages = Object.freeze({
  UNEXPECTED_ERROR: ext('errorMessages.unexpectedError'),
  REQUIRED_FIELDS_MISSING: ext('errorMessages.requiredFieldsMissing'),
  EMAIL_INVALID: ext('errorMessages.invalidEmailAddress'),
})
