import { I18n } from 'brivola.i18n/app/I18n'
import { getTranslationsFromExtensions, mergeTranslations, type Texts } from 'brivola.i18n/app/start/mergeTranslations'
import { extensionRegistry } from '../../../extensions'
import { formalTranslations } from '.'

const textsOf = (texts: Texts, path = ''): [string, string][] =>
  Object.entries(texts).flatMap(([name, text]) =>
    typeof text === 'string' ? [[path + name, text] as [string, string]] : textsOf(text, `${path}${name}.`),
  )
const valuesIn = (text: string) => (text.match(/\{\{\w+\}\}/g) ?? []).sort()

test('a formal text stands for one that says "du", and takes the same values', () => {
  const usual = new Map(textsOf(getTranslationsFromExtensions(extensionRegistry).de!))
  for (const [key, text] of textsOf(formalTranslations.de)) {
    expect([key, valuesIn(text)]).toEqual([key, valuesIn(usual.get(key) ?? 'there is no such text')])
    expect(text).not.toMatch(/\b([Dd]u|[Dd]ein\w*|[Dd]ir|[Dd]ich)\b/)
  }
})

test('a client may have his customers addressed formally', () => {
  const table = getTranslationsFromExtensions(extensionRegistry)
  mergeTranslations(table, formalTranslations)
  I18n.translations = table
  I18n.locale = 'de'
  expect(I18n.t('tarvik.loyalty.congratsSubtitle', { count: 1, pointNameSingular: 'Punkt' })).toBe('Sie haben 1 Punkt gesammelt')
  expect(I18n.t('tarvik.auth.loginScreen.alreadyHaveAnAccount')).toBe('Haben Sie schon ein Konto?')
})
