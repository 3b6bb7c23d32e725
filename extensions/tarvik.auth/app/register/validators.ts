import { showAlert } from '@app/device/alert'
import dayjs from 'dayjs'
import { getErrorMessage, getErrorTitle } from 'tarvik.vrelmont/app/errors/errorTexts'
import { compileExpression } from 'tarvik.vrelmont/app/settings/compileExpression'
import { errorMessages, errorTitles } from '../errorTexts'
import { getValidMomentDate } from '../profile/attributeValidators'
import type { Settings } from '../state/selectors'
import { t } from '../texts'
import type { RegistrationValues } from './types'

const PASSWORD_LENGTH = 8
const MAXIMUM_AGE = 110

/** Nothing when the value may be sent, else what to tell the customer: a code of the error tables or texts. */
type Verdict = undefined | string | { title: string; message: string }

export const isEmailAddress = (email: string): boolean => !email.trim() || /\S+@\S+\.\S+/.test(email)

function checkPassword({ password }: RegistrationValues, settings: Settings): Verdict {
  const { regex = '.*', alert = {} } = settings.password_validator ?? {}
  const expression = Object.keys(settings.password_validator ?? {}).length ? compileExpression(regex) : undefined
  if (!expression) return password.length < PASSWORD_LENGTH ? 'BAD_PASSWORD' : undefined
  return expression.test(password) ? undefined : { title: alert.title ?? '', message: alert.message ?? '' }
}

function checkBirthday({ birthday }: RegistrationValues, settings: Settings): Verdict {
  const date = birthday && getValidMomentDate(birthday)
  if (!date) return undefined
  if (dayjs().diff(date, 'day') <= 0) return 'BIRTHDAY_IN_FUTURE'
  const maximumAge = settings.maximum_allowed_age ?? MAXIMUM_AGE
  return Number.isInteger(maximumAge) && dayjs().diff(date, 'year') > maximumAge ? 'BIRTHDAY_MAX_AGE' : undefined
}

function checkInviteCode({ friendInviteCode: { checked, value } }: RegistrationValues): Verdict {
  if (!checked || /^[A-Z1-9]{6}$/.test(value)) return undefined
  return { title: t('friendInviteCodeAlert.title'), message: t('friendInviteCodeAlert.text') }
}

const isPhoneNumber = (phone: string) => !phone.trim() || (/^\+?\d+$/.test(phone) && phone.length >= PASSWORD_LENGTH)

/** The fields that must be there for a check, and the check, in the order in which the customer is told. */
const checks: [string[], (values: RegistrationValues, settings: Settings) => Verdict][] = [
  [['email'], ({ email }) => (isEmailAddress(email) ? undefined : 'BAD_EMAIL_ADDRESS')],
  [['email', 'emailRepeat'], ({ email, emailRepeat }) => (email === emailRepeat ? undefined : 'EMAIL_REPEAT_NOT_EQUAL')],
  [['password'], checkPassword],
  [
    ['password', 'passwordRepeat'],
    ({ password, passwordRepeat }) => (password === passwordRepeat ? undefined : 'PASSWORD_REPEAT_NOT_EQUAL'),
  ],
  [['birthday'], checkBirthday],
  [['phone'], ({ phone }) => (isPhoneNumber(phone) ? undefined : 'BAD_PHONE_NUMBER')],
  [['friend_invite'], checkInviteCode],
]

export function findInvalidField(fields: Record<string, unknown>, values: RegistrationValues, settings: Settings): Verdict {
  for (const [names, check] of checks) {
    const verdict = names.every(name => name in fields) ? check(values, settings) : undefined
    if (verdict) return verdict
  }
  return undefined
}

export function alertVerdict(verdict: NonNullable<Verdict>) {
  if (typeof verdict === 'object') return showAlert(verdict.title, verdict.message)
  showAlert(getErrorTitle(verdict, errorTitles), getErrorMessage(verdict, errorMessages))
}
