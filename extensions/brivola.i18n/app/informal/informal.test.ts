import { existsSync, readdirSync } from 'node:fs'
import { join } from 'node:path'
import { informalTexts } from './informal'

type Texts = { [name: string]: string | Texts }

const extensions = join(__dirname, '../../..')

/** Flattens nested texts to pairs of "extension: path" and text. */
const flat = (texts: Texts = {}, path = ''): [string, string][] =>
  Object.entries(texts).flatMap(([name, text]) =>
    typeof text === 'string' ? [[path + name, text]] : flat(text, `${path}${name}${path ? '.' : ': '}`),
  )

function germanOf(file: 'de' | 'formal'): Map<string, string> {
  const tables = readdirSync(extensions).flatMap(id => {
    const module = join(extensions, id, 'app/translations', file)
    return existsSync(`${module}.ts`) ? [[id, require(module)[file]]] : []
  })
  return new Map(flat(Object.fromEntries(tables)))
}

const german = germanOf('de')
const formal = germanOf('formal')
const informal = new Map(flat(informalTexts.de))

const saysDu = (text: string) =>
  /\b([Dd]u|[Dd]ich|[Dd]ir|[Dd]ein\w*)\b/.test(text) || /[Bb]itte (?!die|eine|alle)[a-zäöüß]+e /.test(text)
const saysSie = (text: string) => /\b(Ihnen|Ihre?[mnrs]?)\b|(?<![.!?] |^)\bSie\b|en Sie\b/.test(text)
/** Messages to friends always say "du". */
const isForFriends = (name: string) => /shareMessage|share\.message|friendInviteShareMessage/.test(name)

const names = (texts: Map<string, string>, wanted: (text: string, name: string) => boolean) =>
  [...texts].flatMap(([name, text]) => (wanted(text, name) ? name : []))

test('German texts that say "du" have a version with "Sie" in the extension\'s translations/formal.ts', () => {
  expect(names(german, (text, name) => saysDu(text) && !formal.has(name) && !isForFriends(name))).toEqual([])
  expect(names(formal, saysDu)).toEqual([])
})

test('German texts that say "Sie" have a version with "du" in app/informal/informal.ts', () => {
  expect(names(german, (text, name) => saysSie(text) && !informal.has(name))).toEqual([])
  expect(names(informal, (text, name) => saysSie(text) || !german.has(name))).toEqual([])
})
