import { entry, readFailure } from '@app/resources'
import type { CustomLoginSettings } from '@app/settings/server'
import type { LoginSettings } from '../../login/loginOptions'
import { hasWayIn } from '../usableLogins'

/** What is typed, by the entry's "state-key" and then by its "value". Only the record "login" is sent. */
export type Typed = Record<string, Record<string, string>>
export type Fields = Record<string, string>

/** Set by a button, for as long as nobody is signed in. */
export const CHOSEN_SCREEN = 'persisted_custom_login_screen_key'

/** The screen that the route names, else the one that the customer has chosen before, else the client's first one. */
export function findScreen(settings: LoginSettings, named: unknown, chosen: unknown): CustomLoginSettings {
  const { custom_authentication_screens: screens, custom_authentication_screen: first = {} } = settings.auth ?? {}
  const chosenScreen = entry(screens, chosen)
  // The chosen one comes again with every start.
  return entry(screens, named) ?? (hasWayIn(chosenScreen, settings) ? chosenScreen! : first)
}

const inputs = ['input', 'date-picker']

/** The fields that a screen shows start empty; of those that another one has collected, the others stay. */
export function mergeFields({ components = [] }: CustomLoginSettings, carried: Fields, typed: Typed): Fields {
  const shown = components.filter(({ type, value, ...own }) => inputs.includes(type) && own['state-key'] === 'login' && value)
  return { ...carried, ...Object.fromEntries(shown.map(({ value }) => [value, ''])), ...entry(typed, 'login') }
}

export const isIncomplete = (fields: Fields): boolean => Object.values(fields).some(value => !value)

/** For the registration, which goes on with what is there. */
export const filledFields = (fields: Fields, excluded: unknown): Fields =>
  Object.fromEntries(
    Object.entries(fields).filter(([name, value]) => value && !(Array.isArray(excluded) && excluded.includes(name))),
  )

/** The client's customer system tells of an unknown customer in words only. */
export function failureCode(error: unknown): string {
  const { code, data } = readFailure(error)
  const isUnknown = String(Object(data).detail).includes('failed with status code 404')
  return code || (isUnknown ? 'USER_DOES_NOT_EXIST' : '')
}
