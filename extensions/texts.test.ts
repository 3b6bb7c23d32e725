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

test('formal texts contain the same placeholders as the informal ones', async () => {
  expectSameValues(await loadTranslations(extensionRegistry, 'formalTranslations'))
})

const saysDu = (text: string) =>
  /\b([Dd]u|[Dd]ich|[Dd]ir|[Dd]ein\w*)\b/.test(text) || /[Bb]itte (?!die|eine|alle)[a-zäöüß]+e /.test(text)
const saysSie = (text: string) => /\b(Ihnen|Ihre?[mnrs]?)\b|(?<![.!?] |^)\bSie\b|en Sie\b/.test(text)
/** Messages to friends always say "du". */
const isForFriends = (key: string) => /shareMessage|share\.message|friendInviteShareMessage/.test(key)

test('German texts say "du", and have a version with "Sie" in translations/formal.ts', async () => {
  const formal = textsOf((await loadTranslations(extensionRegistry, 'formalTranslations')).de!)
  const hasFormal = new Set(formal.map(([key]) => key))
  expect(textsOf(german).filter(([, text]) => saysSie(text))).toEqual([])
  expect(textsOf(german).filter(([key, text]) => saysDu(text) && !hasFormal.has(key) && !isForFriends(key))).toEqual([])
  expect(formal.filter(([, text]) => saysDu(text))).toEqual([])
})

test('clients can address their customers formally', async () => {
  const table = getTranslationsFromExtensions(extensionRegistry)
  mergeTranslations(table, await loadTranslations(extensionRegistry, 'formalTranslations'))
  I18n.translations = table
  I18n.locale = 'de'
  expect(I18n.t('tarvik.loyalty.congratsSubtitle', { count: 1, pointNameSingular: 'Punkt' })).toBe('Sie haben 1 Punkt gesammelt')
  expect(I18n.t('tarvik.auth.loginScreen.alreadyHaveAnAccount')).toBe('Haben Sie schon ein Konto?')
})
