import { entry, readFailure } from '@app/resources'
import type { CustomLoginSettings } from '@app/settings/server'
import type { LoginSettings } from '../../login/loginOptions'
import { canSignInOn } from '../usableLogins'

/** Typed texts, by the entry's "state-key" and then by its "value". Only the record "login" is sent. */
export type Typed = Record<string, Record<string, string>>
export type Fields = Record<string, string>

/** The storage key of the screen that a button has chosen. The next login clears it. */
export const CHOSEN_SCREEN = 'persisted_custom_login_screen_key'

/** Returns the screen that the route names, else the one that the customer has chosen, else the client's first one. */
export function findScreen(settings: LoginSettings, named: unknown, chosen: unknown): CustomLoginSettings {
  const { custom_authentication_screens: screens, custom_authentication_screen: first = {} } = settings.auth ?? {}
  const chosenScreen = entry(screens, chosen)
  // The chosen screen opens at every app start, so without a way to sign in it would lock the customer out.
  return entry(screens, named) ?? (canSignInOn(chosenScreen, settings) ? chosenScreen! : first)
}

const inputs = ['input', 'date-picker']

/** Fields on the screen start empty. Other fields keep what an earlier screen has collected. */
export function mergeFields({ components = [] }: CustomLoginSettings, carried: Fields, typed: Typed): Fields {
  const shown = components.filter(({ type, value, ...own }) => inputs.includes(type) && own['state-key'] === 'login' && value)
  return { ...carried, ...Object.fromEntries(shown.map(({ value }) => [value, ''])), ...entry(typed, 'login') }
}

export const isIncomplete = (fields: Fields): boolean => Object.values(fields).some(value => !value)

/** Returns the fields that a registration takes over. */
export const filledFields = (fields: Fields, excluded: unknown): Fields =>
  Object.fromEntries(
    Object.entries(fields).filter(([name, value]) => value && !(Array.isArray(excluded) && excluded.includes(name))),
  )

/** Returns the error code. For unknown customers, the client's customer system sends no code, only this text. */
export function failureCode(error: unknown): string {
  const { code, data } = readFailure(error)
  const isUnknown = String(Object(data).detail).includes('failed with status code 404')
  return code || (isUnknown ? 'USER_DOES_NOT_EXIST' : '')
}
