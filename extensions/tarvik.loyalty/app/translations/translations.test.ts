import { de } from './de'
import { en } from './en'
import { shortTables } from './shortTables'

type Texts = { [name: string]: string | Texts }

const pointNames = ['{{pointNameSingular}}', '{{pointNamePlural}}']

/** The values a text asks its screen for; the point names are always there. */
const askedFor = (text: string) =>
  [...new Set(text.match(/{{\w+}}/g))].filter(placeholder => !pointNames.includes(placeholder)).sort()

const differences = (table: Texts, english: Texts, path = ''): string[] =>
  Object.entries(table).flatMap(([name, entry]) => {
    const reference = english[name]
    if (typeof entry === 'object') return differences(entry, reference as Texts, `${path}${name}.`)
    return `${askedFor(entry)}` === `${askedFor(reference as string)}` ? [] : [path + name]
  })

test.each(Object.entries({ de, ...shortTables }))('the texts in "%s" ask for the values the screens give', (_, table) => {
  expect(differences(table as unknown as Texts, en as unknown as Texts)).toEqual([])
})
