import { dev } from '@app/device/dev'
import { reloadOnChange } from '@app/resources'
import { getCurrentCountry, getStoredCountry } from 'brivola.application/app/customer/currentCountry'
import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import { setLocale } from 'brivola.i18n/app/state'
import { AsyncStorageUtils } from 'brivola.persist/app/AsyncStorageUtils'
import { COUNTRIES_SETTING, getCountryCodeFromLocale } from 'tarvik.vrelmont/app/texts/countryFormats'
import { startStore } from '../../test/startStore'
import { authService } from '../login/authService'
import { brivola } from '../texts'
import { attachSetupScreenData } from './attachSetupScreenData'
import { getTranslatedCountryName, resolveCountryInfo } from './countryInfo'
import { setupScreenSettings } from './setupScreenSettings'
import { syncCurrentCountry } from './syncCurrentCountry'

const setup = (settings: object) => ({ auth: { setup_screen: { enabled: true, ...settings } } })
let store: ReturnType<typeof startStore>

beforeEach(async () => {
  dev.reset()
  await AsyncStorageUtils.removeItem('current_country')
  I18n.translations = getTranslationsFromExtensions({ auth: { brivola } })
  I18n.enableFallback = true
  I18n.locale = 'en'
  store = startStore()
  store.dispatch(setLocale('en'))
  store.setConfiguration({
    defaultCountryCode: 'DE',
    customExtensionSettings: '{"auth":{"setup_screen":{"guess_country_timeout":50}}}',
  })
})

const livingIn = (country: string, chosen?: string) => ({
  address: { country },
  ...(chosen && { custom_fields: [null as never, { key: 'current_country', value: chosen }] }),
})
const served = setup({ allowed_country_codes: ['AT', 'CH'] })

test.each<[string, object, object | undefined, string | undefined, string]>([
  ['what visitors have chosen on this device', {}, undefined, 'HU', 'HU'],
  ["the client's default for visitors", {}, undefined, undefined, 'DE'],
  ["the client's default, even if customers live abroad", {}, livingIn('CH'), undefined, 'DE'],
  ["the client's default, if this version can't offer the customer's choice", {}, livingIn('DE', 'ch'), undefined, 'DE'],
  ["the customer's choice", served, livingIn('AT', 'ch'), undefined, 'CH'],
  [
    "the device's until the next start, even if the customer has chosen another on a second device",
    served,
    livingIn('', 'CH'),
    'AT',
    'AT',
  ],
  ["the device's, if the client doesn't serve the country of the customer's address", served, livingIn('DE'), 'CH', 'CH'],
  ["the customer's address, if nothing was chosen", served, livingIn('at'), undefined, 'AT'],
  ["unknown, if the client doesn't serve any of them, so that the app asks", served, livingIn('DE', 'HU'), 'HU', ''],
])('the country is %s', async (_, settings, user, stored, expected) => {
  if (stored) await AsyncStorageUtils.setItem('current_country', { cca2: stored })
  store.setSettings(settings)
  if (user) store.signIn(user)
  expect(getCurrentCountry()).toBe(expected)
})

test.each([
  ['customers who have chosen another country on a second device get it here, too', false, 'CH'],
  ["customers without an account keep this device's country, even if the server has an older one", true, 'AT'],
])('%s', async (_, is_device_user, expected) => {
  await AsyncStorageUtils.setItem('current_country', { cca2: 'AT' })
  store.setSettings(served)
  const user = { id: 7, is_device_user, ...livingIn('', 'CH') }
  store.signIn(user)
  await syncCurrentCountry(user)
  expect(getStoredCountry()?.cca2).toBe(expected)
})

/** Until they update the app, customers have a version for Austria only. The next one has no default country. */
test.each<[string, object, string, string]>([
  ['live there get it with the update', livingIn('HU'), 'AT', 'HU'],
  ['live elsewhere are asked after the update', livingIn('DE'), 'AT', ''],
  ['have no account are asked after the update', { is_device_user: true }, 'AT', ''],
  ['live in the first one stay there', livingIn('AT'), 'AT', 'AT'],
  ['have chosen it in a browser get it at once', livingIn('AT', 'HU'), 'HU', 'HU'],
])('if a client opens a second country, customers who %s', async (_, attributes, before, after) => {
  const user = { id: 7, ...attributes }
  store.setConfiguration({ defaultCountryCode: 'AT' })
  store.setSettings(setup({ allowed_country_codes: ['AT', 'HU'] }))
  store.signIn(user)
  await syncCurrentCountry(user)
  expect(getCurrentCountry()).toBe(before)
  // Customers may register or complete their profile before they update the app.
  const updated = { ...user, custom_fields: attachSetupScreenData({}).custom_fields }
  store.signIn(updated)
  store.setConfiguration({})
  await syncCurrentCountry(updated)
  expect(getCurrentCountry()).toBe(after)
})

test.each([
  ["live in a country that the client doesn't serve", undefined, livingIn('DE')],
  ['have chosen a country that the client has left', 'CH', livingIn('CH', 'CH')],
])('if the client serves only one country, signed-in customers get it, even if they %s', async (_, stored, user) => {
  if (stored) await AsyncStorageUtils.setItem('current_country', { cca2: stored })
  store.setConfiguration({})
  store.setSettings(setup({ allowed_country_codes: ['AT'] }))
  store.signIn(user)
  await syncCurrentCountry({ id: 7, ...user })
  expect(getStoredCountry()?.cca2).toBe('AT')
})

test('customers can choose only countries whose languages the build supports', () => {
  store.setSettings(
    setup({
      allowed_country_codes: ['at', 'HU', 'CH', '', 'Germany'],
      countries_config: { AT: { locales: ['de'] }, hu: { locales: ['hu'] } },
    }),
  )
  expect(setupScreenSettings.getAllowedCountryCodes()).toEqual(['AT', 'CH'])
})

test("a country's name is in the app's language, and an unknown code has no name", async () => {
  expect(await resolveCountryInfo('FR')).toEqual({ cca2: 'FR', name: 'France' })
  expect(await resolveCountryInfo('XX')).toBeUndefined()
  expect(getTranslatedCountryName('ch', 'x')).toBe('Switzerland')
})

test('the app tells customers before it changes to the language of their country', async () => {
  store.setSettings(setup({ allowed_country_codes: ['AT'], countries_config: { AT: { locales: ['de'] } } }))
  store.signIn({ locale: 'en', address: { country: 'AT' } })
  await syncCurrentCountry({ id: 7, locale: 'en' })
  expect(getStoredCountry()).toEqual({ cca2: 'AT', name: 'Austria' })
  expect(dev.alert.shown?.message).toContain('You chose Austria')
  await new Promise(process.nextTick)
  // Customers may close the app instead of pressing the button.
  expect(dev.storage.entries.get('selected_locale')).toBe('de')
  dev.storage.entries.clear()
  dev.alert.press('OK')
  await new Promise(process.nextTick)
  expect(dev.storage.entries.get('selected_locale')).toBe('de')
})

test("after a login, content is loaded again if the customer's country isn't the device's", async () => {
  const reload = jest.fn(() => () => undefined)
  const stop = reloadOnChange('language', reload)
  store.setSettings(setup({ allowed_country_codes: ['AT', 'HU'] }))
  store.signIn({ address: { country: 'AT' } })
  await syncCurrentCountry({ id: 7 })
  expect(reload).toHaveBeenCalledTimes(1)
  await syncCurrentCountry({ id: 7 })
  expect(reload).toHaveBeenCalledTimes(1)
  stop()
})

test('customers abroad are asked only once whether they want to change their country', async () => {
  jest.spyOn(authService, 'guessCountry').mockResolvedValue('HU')
  await AsyncStorageUtils.setItem('current_country', { cca2: 'AT' })
  store.setSettings(setup({ guess_country: true, allowed_country_codes: ['AT', 'HU'] }))
  const load = async () => {
    await syncCurrentCountry({ id: 7 })
    await new Promise(process.nextTick)
    return dev.alert.shown?.message
  }
  expect(await load()).toContain('Are you currently in Hungary?')
  dev.alert.press('Cancel')
  expect(await load()).toBeUndefined()
})

test("the customer's country is sent as the custom field `current_country`", async () => {
  await AsyncStorageUtils.setItem('current_country', { cca2: 'DE' })
  const form = {
    address: { city: 'Graz' },
    custom_fields: [
      { key: 'current_country', value: 1 },
      { key: 'current_country', value: 2 },
    ],
  }
  expect(attachSetupScreenData(form)).toBe(form)
  store.setSettings(setup({}))
  expect(attachSetupScreenData(form)).toEqual({
    address: { city: 'Graz' },
    custom_fields: [
      { key: 'current_country', value: 'DE' },
      { key: 'current_country', value: 2 },
    ],
  })
  store.setSettings(setup({ residence_country: true }))
  expect(attachSetupScreenData({})).toMatchObject({ address: { country: 'DE' } })
})

test.each([
  ['the country of the locale "de-CH" is Switzerland', 'de-CH', 'CH'],
  ['the country of the locale "sl" is Slovenia', 'sl', 'SI'],
  ['if a locale names no country, its language code is used as the country code', 'en', 'EN'],
  ['a missing locale has no country', undefined, ''],
])('%s', (_, locale, country) => expect(getCountryCodeFromLocale(locale)).toBe(country))

test.each([
  ['prices are in forints in Hungary', 'hu', 'HUF'],
  ['prices are in euros in countries that the app has no currency for', 'US', 'EUR'],
  ['prices are in euros if the country code is unknown', 'getCountry', 'EUR'],
  ['prices are in euros if the country code is a number', 7, 'EUR'],
])('%s', (_, country, currency) => expect(COUNTRIES_SETTING.getCountry(country).currency).toBe(currency))

test("the server's settings for choosing a country replace the build's settings", () => {
  expect([setupScreenSettings.getGuessCountryTimeout(), setupScreenSettings.showFooterText()]).toEqual([50, true])
  store.setSettings({ auth: { setup_screen: {} } })
  expect(setupScreenSettings.getGuessCountryTimeout()).toBe(6000)
})
