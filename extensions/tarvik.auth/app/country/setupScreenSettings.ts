import { kindOf, type State } from '@app/resources'
import { languageConfig } from '@app/settings'
import { getExtensionSettings, getVrelSettings } from '@app/settings/selectors'
import { readServerGroup, type ServerGroup, type ServerSettings } from '@app/settings/server'
import { getStore } from 'brivola.redux/app/store'

let bundled: Record<string, unknown> | undefined

function parse(text = '{}'): Record<string, unknown> {
  try {
    return JSON.parse(text) ?? {}
  } catch (error) {
    console.warn(`An error occurred while parsing bundled settings: ${kindOf(error)}`)
    return {}
  }
}

/** Returns the settings that are part of the build. They are parsed once per app start. */
export function getBundledSettings<Group extends ServerGroup>(state: State, group: Group): Partial<ServerSettings[Group]> {
  bundled ??= parse(getExtensionSettings(state, 'tarvik.auth').customExtensionSettings)
  return readServerGroup(group, bundled[group]) ?? {}
}

interface CountryConfig {
  /** The app's languages in this country. The first one is the default. */
  locales?: string[]
  brivola_user_group_id?: string | number
}

const defaults = {
  enabled: false,
  /** If true, addresses without a country get the one chosen in the app. */
  residence_country: false,
  guess_country: false,
  guess_country_timeout: 6000,
  allowed_country_codes: [] as string[],
  countries_config: {} as Record<string, CountryConfig | undefined>,
  show_footer_text: true,
}
type SetupScreen = typeof defaults

export const hasSupportedLocales = (locales: string[]): boolean =>
  locales.every(locale => languageConfig.supported_languages.includes(locale))

/** Returns the server's settings, or else those of the build, or else the defaults. */
function getConfig(): Partial<SetupScreen> {
  const state = getStore()?.getState()
  if (!state) return defaults
  return getVrelSettings(state, 'auth')?.setup_screen ?? getBundledSettings(state, 'auth').setup_screen ?? defaults
}

const read = <Key extends keyof SetupScreen>(key: Key): SetupScreen[Key] =>
  (getConfig()[key] ?? defaults[key]) as SetupScreen[Key]

/** Returns the codes of the countries to choose from. Leaves out countries with a language that this build doesn't support. */
function getAllowedCountryCodes(): string[] {
  const countries = read('countries_config')
  return read('allowed_country_codes').filter(code => hasSupportedLocales(countries[code]?.locales ?? []))
}

/** If the client serves only one country, customers don't have to choose. */
function getOnlyCountryCode(): string | undefined {
  const [only, ...others] = getAllowedCountryCodes()
  return others.length ? undefined : only
}

/** The client's settings for choosing a country. Every call reads the current state. */
export const setupScreenSettings = {
  getConfig,
  isEnabled: () => Boolean(read('enabled')),
  isResidenceCountry: () => Boolean(read('residence_country')),
  shouldGuessCountry: () => read('guess_country') === true && read('enabled') === true,
  getGuessCountryTimeout: () => read('guess_country_timeout'),
  getAllowedCountryCodes,
  getOnlyCountryCode,
  getCountriesConfig: () => read('countries_config'),
  showFooterText: () => Boolean(read('show_footer_text')),
}
