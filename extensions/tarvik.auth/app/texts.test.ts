import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions } from 'brivola.i18n/app/start/mergeTranslations'
import { errorMessages, errorTitles } from './errorTexts'
import { consentText } from './terms/documents'
import { brivola } from './texts'

beforeAll(() => {
  I18n.translations = getTranslationsFromExtensions({ auth: { brivola } })
})

test('the title and message of every error code are translated', () => {
  I18n.locale = 'en'
  const keys = [...Object.values(errorMessages), ...Object.values(errorTitles)]
  expect(keys.filter(key => !I18n.t(key, { defaultValue: '' }))).toEqual([])
})

test('an address that contains HTML or a script is harmless in a link', () => {
  I18n.locale = 'en'
  expect(consentText('termsText', { terms: "https://a.example/?a=1&b='><b>" })).toContain(
    "<a href='https://a.example/?a=1&amp;b=&#39;&gt;&lt;b&gt;'>",
  )
  expect(consentText('termsText', { terms: 'javascript:alert(1)' })).toContain("<a href=''>")
})
