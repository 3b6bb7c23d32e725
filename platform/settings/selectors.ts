import { platform } from '@app/device/platform'
import { type AnyRecord, entry, readAnswer, type State, type StoredRecord } from '@app/resources'
import { type AppSettings, readAppSettings } from './app'
import { API_ENDPOINT } from './build/api'
import { getClientId } from './build/buildConfig'
import type { ExtensionSettings, ExtensionWithSettings } from './configuration'
import { readServerGroup, type ScreenConfiguration, type ServerGroup, type ServerSettings } from './server'
import { tellDevelopers } from './tellDevelopers'

// The client's settings as the store holds them, read by type.

const stored = (state: State) => state['tarvik.auth']

/** A group of the client's settings on the server. Nothing while none are loaded, or when the client has no such group. */
export const getVrelSettings = <Group extends ServerGroup>(state: State, group: Group): ServerSettings[Group] | undefined =>
  readServerGroup(group, selectExtensionSettings(state, group))

/** A group as it came: for hosted pages, which may ask for any. */
export const selectExtensionSettings = (state: State, group: string): unknown =>
  entry(readAnswer<Record<string, unknown>>(stored(state)?.extensionsettings), group)

/** The older settings of the app as a whole. Nothing while none are loaded. */
export const getAppSettings = (state: State): AppSettings | undefined => readAppSettings(readAnswer(stored(state).appsettings))
/** With their load status, also while they hold nothing. */
export const getAppSettingsAnswer = (state: State): object => readAnswer(stored(state).appsettings)
export const getExtensionSettingsAnswer = (state: State): object => readAnswer(stored(state).extensionsettings)
export const selectClientName = (state: State): string => getAppSettings(state)?.client_name ?? ''

export function getOfflineModeSettings(state: State) {
  const { enabled = false, timeout, shortcut_id = '' } = getVrelSettings(state, 'auth')?.offline_mode_settings ?? {}
  return { enabled, timeout: timeout || (platform.os === 'ios' ? 7000 : 9000), shortcutId: shortcut_id }
}

export const USUAL_COUNTRY = 'AT'
const noCodes: string[] = []
export const getPhoneAuthCountryCodes = (state: State): string[] =>
  getVrelSettings(state, 'auth')?.phone_auth_country_codes ?? noCodes
/** The country that stands before a phone number at first. Text messages to one that isn't allowed would reach a stranger. */
export function getPhoneAuthCountry(state: State): string {
  const named = getVrelSettings(state, 'auth')?.phone_auth_country_prefix?.toUpperCase() ?? ''
  const allowed = getPhoneAuthCountryCodes(state)
  const isUsable = (code: string) => /^[A-Z]{2}$/.test(code) && (!allowed.length || allowed.includes(code))
  if (isUsable(named)) return named
  if (named) tellDevelopers(`auth.phone_auth_country_prefix: "${named}" is no country, or not among phone_auth_country_codes.`)
  return [USUAL_COUNTRY, ...allowed].find(isUsable) ?? USUAL_COUNTRY
}
export const getAllowedCountries = (state: State): string[] =>
  getVrelSettings(state, 'application')?.available_country_codes ?? noCodes

/** The server's definition of a configurable screen. */
export const selectScreenConfig = (state: State, key: string): ScreenConfiguration | null =>
  entry(getVrelSettings(state, 'navigation')?.screens, key) ?? null
export const getPropsFromSettings = (state: State, key: string): AnyRecord | null => selectScreenConfig(state, key)?.props ?? null

export const getImageFromAssetsExtension = (state: State, key: string): string | undefined =>
  entry(getVrelSettings(state, 'app-assets')?.images, key)

const noSettings = {}

const settingsOf = (state: State, extensionId: string): ExtensionSettings[ExtensionWithSettings] | undefined =>
  entry<StoredRecord>(state['brivola.application'].extensions, extensionId)?.attributes.settings

/** What the configuration document says to an extension. Everyone who reads a key gives his own default. */
export const getExtensionSettings = <Id extends ExtensionWithSettings>(state: State, extensionId: Id): ExtensionSettings[Id] =>
  (settingsOf(state, extensionId) ?? noSettings) as ExtensionSettings[Id]

export function getExtensionServiceUrl(state: State, extensionId: string, service: string): string | undefined {
  if (extensionId === 'brivola.cms') return `${API_ENDPOINT}/clients/${getClientId()}`
  return entry(settingsOf(state, extensionId)?.services?.core, service)
}
