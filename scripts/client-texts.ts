/** npm run texts -- kornblum it   writes what the app doesn't say in Italian yet into `clients/kornblum/it.ts`, to be translated there. */
import { spawnSync } from 'node:child_process'
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { overlay } from '../platform/kit/style/merge'

type Texts = { [name: string]: string | Texts }

const root = join(__dirname, '..')
const [client = '', language = ''] = process.argv.slice(2)
const folder = join(root, 'clients', client)
if (!existsSync(join(folder, 'client.json')) || !/^[a-z]{2}$/.test(language)) {
  console.error('Name the client and the language: npm run texts -- kornblum it')
  process.exit(1)
}

const translations = (id: string, file: string) => {
  const path = join(root, 'extensions', id, 'app/translations', `${file}.ts`)
  return existsSync(path) ? require(path)[file] : undefined
}
const extensions = readdirSync(join(root, 'extensions')).filter(id => translations(id, 'de'))
/** What customers read first stands above. */
const ids = ['brivola.navigation', 'tarvik.auth', 'tarvik.loyalty', ...extensions].filter((id, i, all) => all.indexOf(id) === i)
const textsOf = (read: (id: string) => Texts) => Object.fromEntries(ids.map(id => [id, read(id) ?? {}]))

/** The forms of a plural are one text. */
const isText = (entry: string | Texts) => typeof entry === 'string' || 'other' in entry

function without(texts: Texts, known: Texts = {}): Texts {
  const rest = Object.entries(texts).flatMap(([name, entry]): [string, string | Texts][] => {
    if (isText(entry)) return known[name] === undefined ? [[name, entry]] : []
    const missing = without(entry as Texts, known[name] as Texts | undefined)
    return Object.keys(missing).length ? [[name, missing]] : []
  })
  return Object.fromEntries(rest)
}

const { languages } = JSON.parse(readFileSync(join(folder, 'client.json'), 'utf8'))
const source = languages[0] === 'en' ? 'en' : 'de'
const own: Record<string, Texts> = require(join(folder, 'texts')).clientTranslations
const file = join(folder, `${language}.ts`)
const written: Texts = existsSync(file) ? require(file)[language] : {}

const entries: Record<string, { title?: string }> = require(join(folder, 'shortcuts')).shortcuts
const titles = Object.fromEntries(
  // "i18n:you" is the name of a text, which stands in `texts.ts`.
  Object.entries(entries).flatMap(([name, { title }]) => (title && !title.startsWith('i18n:') ? [[name, title]] : [])),
)
const asked = [textsOf(id => translations(id, source)), own[source] ?? {}].reduce(
  overlay,
  textsOf((id): Texts => (id === 'brivola.navigation' ? { shortcuts: titles } : {})),
)
const translated = overlay(own[language] ?? {}, written)
const missing = without(
  asked,
  overlay(
    textsOf(id => translations(id, 'further')?.[language]),
    translated,
  ),
)
writeFileSync(file, `export const ${language} = ${JSON.stringify(overlay(missing, translated))}\n`)
spawnSync(process.execPath, [join(root, 'node_modules/@biomejs/biome/bin/biome'), 'check', '--write', file])
console.log(`
  clients/${client}/${language}.ts holds what is missing, in "${source}": translate it there.
  In texts.ts: import { ${language} } from './${language}', and beside the other languages ${language},
`)
