import { I18n } from 'brivola.i18n/app/I18n'
import {
  getTranslationsFromExtensions,
  loadTranslations,
  mergeTranslations,
  type Texts,
  type TranslationTable,
} from 'brivola.i18n/app/start/mergeTranslations'
import { extensionRegistry } from '.'

const german = getTranslationsFromExtensions(extensionRegistry).de!

/** Returns a text's placeholders, except those for the name of points, which any text may use or leave out. */
const valuesIn = (text: string) =>
  [...new Set(text.match(/\{\{\w+\}\}/g))].filter(value => !value.startsWith('{{pointName')).sort()

const textsOf = (texts: Texts, path = ''): [string, string][] =>
  Object.entries(texts).flatMap(([name, text]) =>
    typeof text === 'string' ? [[path + name, text] as [string, string]] : textsOf(text, `${path}${name}.`),
  )

function expectSameValues(table: TranslationTable) {
  const values = new Map(textsOf(german).map(([key, text]) => [key, valuesIn(text)]))
  for (const [locale, texts] of Object.entries(table))
    for (const [key, text] of textsOf(texts)) expect([locale, key, valuesIn(text)]).toEqual([locale, key, values.get(key)])
}

test('all languages contain the same placeholders as German', async () => {
  expectSameValues(getTranslationsFromExtensions(extensionRegistry))
  expectSameValues(await loadTranslations(extensionRegistry, 'furtherTranslations'))
})

test('formal texts contain the same placeholders as the informal ones, and never say "du"', async () => {
  const table = await loadTranslations(extensionRegistry, 'formalTranslations')
  expectSameValues(table)
  for (const [key, text] of textsOf(table))
    expect([key, text]).not.toEqual([key, expect.stringMatching(/\b([Dd]u|[Dd]ein\w*|[Dd]ir|[Dd]ich)\b/)])
})

test('clients can address their customers formally', async () => {
  const table = getTranslationsFromExtensions(extensionRegistry)
  mergeTranslations(table, await loadTranslations(extensionRegistry, 'formalTranslations'))
  I18n.translations = table
  I18n.locale = 'de'
  expect(I18n.t('tarvik.loyalty.congratsSubtitle', { count: 1, pointNameSingular: 'Punkt' })).toBe('Sie haben 1 Punkt gesammelt')
  expect(I18n.t('tarvik.auth.loginScreen.alreadyHaveAnAccount')).toBe('Haben Sie schon ein Konto?')
})
