import { I18n } from '../I18n'
import { createTexts } from '../texts'
import { getTranslationsFromExtensions, mergeTranslations, type TranslationTable } from './mergeTranslations'

const table: TranslationTable = {}
mergeTranslations(table, {
  de: {
    loyalty: {
      points: { zero: 'Keine Punkte', one: '{{count}} Punkt', other: '{{count}} Punkte' },
      price: 'Kostet {{amount}}, %{name} bleibt',
      onlyGerman: 'Nur deutsch',
    },
  },
  en: { loyalty: { price: 'Costs {{amount}}' } },
})
mergeTranslations(table, { de: { loyalty: { points: { one: '{{count}} Stern', other: '{{count}} Sterne' } } } })
mergeTranslations(table, JSON.parse('{"de": {"__proto__": {"polluted": "yes"}}, "__proto__": {"polluted": "yes"}}'))
mergeTranslations(table, JSON.parse('{"de": {"loyalty": {"price": null, "onlyGerman": 7}, "news": {"title": null}}, "en": null}'))

beforeAll(() => {
  I18n.translations = table
  I18n.enableFallback = true
  I18n.defaultLocale = 'de'
})

test.each([
  ['a text can have its own wording for the number 0', 'de', 'loyalty.points', { count: 0 }, 'Keine Punkte'],
  ['a text can have its own wording for the number 1', 'de', 'loyalty.points', { count: 1 }, '1 Stern'],
  ['Austrian customers see the German text if there is no Austrian one', 'de-AT', 'loyalty.points', { count: 5 }, '5 Sterne'],
  [
    'special characters in a value are shown unchanged',
    'de',
    'loyalty.price',
    { amount: '$& 5 $' },
    'Kostet $& 5 $, %{name} bleibt',
  ],
  ['a text leaves out a value that is null', 'de', 'loyalty.price', { amount: null }, 'Kostet , %{name} bleibt'],
  ['English customers see the English text', 'en', 'loyalty.price', { amount: 3 }, 'Costs 3'],
  ['English customers see the German text if there is no English one', 'en', 'loyalty.onlyGerman', {}, 'Nur deutsch'],
  ['looking up a text with an unknown key returns null', 'en', 'loyalty.unknown', {}, null],
  ['a text that the server sends as null counts as missing', 'en', 'news.title', {}, null],
  ['an unknown text is replaced with the default', 'en', 'loyalty.unknown', { defaultValue: 'Default' }, 'Default'],
])('%s', (_, locale, key, values, text) => {
  I18n.locale = locale
  expect(I18n.t(key, values)).toBe(text)
})

test("texts that are missing in the build's language are shown in English", () => {
  Object.assign(I18n, { locale: 'hu', defaultLocale: 'hu', lastResort: { news: { title: 'News' } } })
  expect(I18n.t('news.title')).toBe('News')
  Object.assign(I18n, { defaultLocale: 'de', lastResort: undefined })
})

test('the texts of a language are created only when one of them is needed', () => {
  const english = jest.fn(() => ({ title: 'News' }))
  const { t, brivola } = createTexts('tarvik.news', { de: () => ({ title: 'Neues' }), en: english })
  I18n.translations = getTranslationsFromExtensions({ 'tarvik.news': { brivola } })
  mergeTranslations(I18n.translations, { en: { 'tarvik.news': { more: 'More' } } })
  I18n.locale = 'de'
  expect(t('title')).toBe('Neues')
  expect(english).not.toHaveBeenCalled()
  I18n.locale = 'en'
  expect(t('title')).toBe('News')
})

test("texts from the server can't change objects' prototypes", () => {
  expect(({} as { polluted?: string }).polluted).toBeUndefined()
})
