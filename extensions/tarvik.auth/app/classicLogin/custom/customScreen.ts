import { entry, readFailure } from '@app/resources'
import type { CustomLoginSettings } from '@app/settings/server'
import type { LoginSettings } from '../../login/loginOptions'
import { canSignInOn } from '../usableLogins'

/** Texts that the customer has typed, by group ("state-key") and name ("value"). Only the group "login" is sent to the server. */
export type Typed = Record<string, Record<string, string>>
export type Fields = Record<string, string>

/** Storage key for the login screen that the customer has chosen with a button. The next login clears the choice. */
export const CHOSEN_SCREEN = 'persisted_custom_login_screen_key'

/** Returns the screen from the route's parameters, else the one that the customer has chosen, else the client's first one. */
export function findScreen(settings: LoginSettings, fromRoute: unknown, chosen: unknown): CustomLoginSettings {
  const { custom_authentication_screens: screens, custom_authentication_screen: first = {} } = settings.auth ?? {}
  const chosenScreen = entry(screens, chosen)
  // Ignores the chosen screen if customers can't sign in or register there. Otherwise, it would open at every app start.
  return entry(screens, fromRoute) ?? (canSignInOn(chosenScreen, settings) ? chosenScreen! : first)
}

const inputs = ['input', 'date-picker']

/** Returns the login fields of this screen and earlier ones. This screen's fields start empty. */
export function mergeFields({ components = [] }: CustomLoginSettings, earlier: Fields, typed: Typed): Fields {
  const shown = components.filter(({ type, value, 'state-key': group }) => inputs.includes(type) && group === 'login' && value)
  return { ...earlier, ...Object.fromEntries(shown.map(({ value }) => [value, ''])), ...entry(typed, 'login') }
}

export const isIncomplete = (fields: Fields): boolean => Object.values(fields).some(value => !value)

export const filledFields = (fields: Fields, excluded: unknown): Fields =>
  Object.fromEntries(
    Object.entries(fields).filter(([name, value]) => value && !(Array.isArray(excluded) && excluded.includes(name))),
  )

/** Returns the error code. If the account doesn't exist, the server may send a text instead. */
export function failureCode(error: unknown): string {
  const { code, data } = readFailure(error)
  const isUnknown = String(Object(data).detail).includes('failed with status code 404')
  return code || (isUnknown ? 'USER_DOES_NOT_EXIST' : '')
}
