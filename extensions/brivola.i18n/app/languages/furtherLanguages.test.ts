import { brivola as navigation } from 'brivola.navigation/app/texts'
import dayjs from 'dayjs'
import { brivola as auth } from 'tarvik.auth/app/texts'
import { setDateLocale, spokenTime } from '../dateLocale'
import { I18n } from '../I18n'
import { isFurtherLanguage, loadFurtherLanguages } from './furtherLanguages'

test('after French has been loaded, texts and dates can be shown in French', async () => {
  I18n.translations = await loadFurtherLanguages({ navigation: { brivola: navigation }, auth: { brivola: auth }, other: {} })
  I18n.locale = 'fr'
  setDateLocale('fr')
  expect(I18n.t('brivola.navigation.noContentScreenName')).toBe('Aucun contenu')
  expect(dayjs('2026-01-05').format('MMMM')).toBe('janvier')
})

test.each([
  ['German is always loaded', 'de', false],
  ['Austrian German is always loaded', 'de-AT', false],
  ['English is always loaded', 'en', false],
  ['French is loaded only if the app offers it', 'fr', true],
  ['Serbian is loaded only if the app offers it', 'sr', true],
])('%s', (_, locale, expected) => {
  expect(isFurtherLanguage(locale)).toBe(expected)
})

test('times for screen readers are in the language of the app', () => {
  I18n.locale = 'de'
  expect(spokenTime(dayjs('2026-12-22T08:12'))).toBe('22. Dezember 2026 um 08:12')
})
