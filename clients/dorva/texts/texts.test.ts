import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { shortcuts } from '../shortcuts'
import { de } from './de'
import { en } from './en'

type Texts = { [name: string]: string | Texts }

const textsOf = (extension: string) => join(__dirname, '../../../extensions', extension, 'app/texts.ts')

const unknownKeys = (overrides: Texts, texts: Texts, path = ''): string[] =>
  Object.entries(overrides).flatMap(([name, entry]) => {
    const text = texts[name]
    if (typeof entry === 'object' && typeof text === 'object') return unknownKeys(entry, text, `${path}${name}.`)
    return typeof entry === typeof text ? [] : [path + name]
  })

/** Other versions of the extension have them, or the client's own configuration names them. */
const withoutCounterpart: Record<string, string[]> = {
  'brivola.navigation': ['baseItem'],
  'tarvik.loyalty': ['activityFeed.negativeShopPoints', 'activityFeed.positiveShopPoints', 'redeemShippingBountyScreen'],
}

test.each(Object.entries(de).filter(([extension]) => existsSync(textsOf(extension))))(
  'the texts given for %s replace texts it has',
  (extension, overrides) => {
    const { brivola } = require(textsOf(extension))
    const { de: german, en: english } = brivola.i18n.translations
    expect(unknownKeys(overrides as Texts, (german ?? english)[extension])).toEqual(withoutCounterpart[extension] ?? [])
  },
)

test('the English tab titles belong to tabs of the configuration', () => {
  expect(Object.keys(shortcuts)).toEqual(expect.arrayContaining(Object.keys(en['brivola.navigation'].shortcuts)))
})
