import { platform } from '@app/device/platform'
import { type AnyRecord, entry, readAnswer, type State, type StoredRecord } from '@app/resources'
import { type AppSettings, readAppSettings } from './app'
import { API_ENDPOINT } from './build/api'
import { getClientId } from './build/buildConfig'
import type { ExtensionSettings, ExtensionWithSettings } from './configuration'
import { readServerGroup, type ScreenConfiguration, type ServerGroup, type ServerSettings } from './server'
import { warnDevelopers } from './warnDevelopers'

const stored = (state: State) => state['tarvik.auth']

/**
 * Returns a group of the client's settings from the server. Undefined if the settings aren't loaded, or don't include the group.
 */
export const getVrelSettings = <Group extends ServerGroup>(state: State, group: Group): ServerSettings[Group] | undefined =>
  readServerGroup(group, selectExtensionSettings(state, group))

/** Returns a group of settings as the server has sent it. For the client's web pages, which can ask the app for any group. */
export const selectExtensionSettings = (state: State, group: string): unknown =>
  entry(readAnswer<Record<string, unknown>>(stored(state)?.extensionsettings), group)

/** Returns the older settings (`appsettings`), which aren't divided into groups. Undefined if they aren't loaded. */
export const getAppSettings = (state: State): AppSettings | undefined => readAppSettings(readAnswer(stored(state).appsettings))
/** Returns `appsettings` with their load status. The status exists even if the server has sent no settings. */
export const getAppSettingsAnswer = (state: State): object => readAnswer(stored(state).appsettings)
/** Returns all groups of settings with their load status. */
export const getExtensionSettingsAnswer = (state: State): object => readAnswer(stored(state).extensionsettings)
export const selectClientName = (state: State): string => getAppSettings(state)?.client_name ?? ''

export function getOfflineModeSettings(state: State) {
  const { enabled = false, timeout, shortcut_id = '' } = getVrelSettings(state, 'auth')?.offline_mode_settings ?? {}
  return { enabled, timeout: timeout || (platform.os === 'ios' ? 7000 : 9000), shortcutId: shortcut_id }
}

export const DEFAULT_COUNTRY = 'AT'
const noCodes: string[] = []
export const getPhoneAuthCountryCodes = (state: State): string[] =>
  getVrelSettings(state, 'auth')?.phone_auth_country_codes ?? noCodes
/**
 * Returns the preselected country for phone numbers. It must be an allowed one: with a wrong calling code, the text message would
 * go to a stranger.
 */
export function getPhoneAuthCountry(state: State): string {
  const named = getVrelSettings(state, 'auth')?.phone_auth_country_prefix?.toUpperCase() ?? ''
  const allowed = getPhoneAuthCountryCodes(state)
  const isUsable = (code: string) => /^[A-Z]{2}$/.test(code) && (!allowed.length || allowed.includes(code))
  if (isUsable(named)) return named
  if (named)
    warnDevelopers(`auth.phone_auth_country_prefix: "${named}" is not a country code, or not in phone_auth_country_codes.`)
  return [DEFAULT_COUNTRY, ...allowed].find(isUsable) ?? DEFAULT_COUNTRY
}
export const getAllowedCountries = (state: State): string[] =>
  getVrelSettings(state, 'application')?.available_country_codes ?? noCodes

export const selectScreenConfig = (state: State, key: string): ScreenConfiguration | null =>
  entry(getVrelSettings(state, 'navigation')?.screens, key) ?? null
export const getPropsFromSettings = (state: State, key: string): AnyRecord | null => selectScreenConfig(state, key)?.props ?? null

export const getImageFromAssetsExtension = (state: State, key: string): string | undefined =>
  entry(getVrelSettings(state, 'app-assets')?.images, key)

const noSettings = {}

const settingsOf = (state: State, extensionId: string): ExtensionSettings[ExtensionWithSettings] | undefined =>
  entry<StoredRecord>(state['brivola.application'].extensions, extensionId)?.attributes.settings

/** Returns an extension's settings from the configuration document, without any defaults. */
export const getExtensionSettings = <Id extends ExtensionWithSettings>(state: State, extensionId: Id): ExtensionSettings[Id] =>
  (settingsOf(state, extensionId) ?? noSettings) as ExtensionSettings[Id]

export function getExtensionServiceUrl(state: State, extensionId: string, service: string): string | undefined {
  if (extensionId === 'brivola.cms') return `${API_ENDPOINT}/clients/${getClientId()}`
  return entry(settingsOf(state, extensionId)?.services?.core, service)
}
