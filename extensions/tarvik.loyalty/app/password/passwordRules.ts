import type { AuthSettings } from '@app/settings/server'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { checkPassword } from 'tarvik.auth/app/fields/checks'
import { t } from '../texts'

export interface PasswordInput {
  /** Undefined if the customer has no password yet. */
  oldPassword?: string
  newPassword: string
  newPasswordRepeat: string
}
export type PasswordFieldName = keyof PasswordInput

interface PasswordFault {
  name: PasswordFieldName
  title: string
  message: string
}

function findWeakness(password: string, settings: AuthSettings): Omit<PasswordFault, 'name'> | undefined {
  const verdict = checkPassword(password, settings)
  if (!verdict) return undefined
  const tooShort = { title: t('passwordChange.errorTitle'), message: t('passwordChange.invalidPassword') }
  return typeof verdict === 'string' ? tooShort : { ...verdict, title: verdict.title || tooShort.title }
}

/** Returns the first problem with the typed passwords, or undefined if they can be sent. */
export function findPasswordFault(input: PasswordInput, settings: AuthSettings): PasswordFault | undefined {
  const title = t('passwordChange.errorTitle')
  const names = ['oldPassword', 'newPassword', 'newPasswordRepeat'] as const
  const empty = names.find(name => input[name] === '')
  if (empty) return { name: empty, title, message: t('passwordChange.noEmptyFields') }
  const weakness = findWeakness(input.newPassword, settings)
  if (weakness) return { name: 'newPassword', ...weakness }
  if (input.newPassword === input.newPasswordRepeat) return undefined
  return { name: 'newPasswordRepeat', title, message: t('passwordChange.passwordsNoMatch') }
}

export type PasswordTask = 'change' | 'set'

/**
 * Returns "change" if the customer can change their password, "set" if they can set a first one, or undefined if the client
 * allows neither.
 */
export function passwordTaskOf(user: Partial<UserProfile> | undefined, isResetEnabled: boolean): PasswordTask | undefined {
  if (user?.has_password) return isResetEnabled ? 'change' : undefined
  // Customers who haven't registered couldn't sign in with the password if they have no email address.
  const isUseless = user?.is_device_user && !user.email
  return user?.allow_set_password && !isUseless ? 'set' : undefined
}
