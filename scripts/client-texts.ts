/** Lists a client's missing translations. For Italian, `npm run texts -- kornblum it` writes `clients/kornblum/it.ts`. */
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

const file = join(folder, `${language}.ts`)
// The code below imports this file, so it has to exist.
if (!existsSync(file)) writeFileSync(file, `export const ${language} = {}\n`)

const translations = (id: string, table: string) => {
  const path = join(root, 'extensions', id, 'app/translations', `${table}.ts`)
  return existsSync(path) ? require(path)[table] : undefined
}
const extensions = readdirSync(join(root, 'extensions')).filter(id => translations(id, 'de'))
/** Starts with the extensions that customers see first. */
const ids = ['brivola.navigation', 'tarvik.auth', 'tarvik.loyalty', ...extensions].filter((id, i, all) => all.indexOf(id) === i)
const textsOf = (read: (id: string) => Texts) => Object.fromEntries(ids.map(id => [id, read(id) ?? {}]))

/** An entry with plural forms ("one", "other") is a single text. */
const isText = (entry: string | Texts) => typeof entry === 'string' || 'other' in entry

function without(texts: Texts, known: Texts = {}): Texts {
  const rest = Object.entries(texts).flatMap(([name, entry]): [string, string | Texts][] => {
    if (isText(entry)) return known[name] === undefined ? [[name, entry]] : []
    const missing = without(entry as Texts, known[name] as Texts | undefined)
    return Object.keys(missing).length ? [[name, missing]] : []
  })
  return Object.fromEntries(rest)
}

const { languages, build } = JSON.parse(readFileSync(join(folder, 'client.json'), 'utf8'))
const source = languages[0] === 'en' ? 'en' : 'de'
const clientTexts: Record<string, Texts> = require(join(folder, 'texts')).clientTranslations
const alreadyInFile: Texts = require(file)[language]

const entries: Record<string, { title?: string }> = require(join(folder, 'shortcuts')).shortcuts
const titles = Object.fromEntries(
  // A title such as "i18n:you" refers to a text in `texts.ts`.
  Object.entries(entries).flatMap(([name, { title }]) => (title && !title.startsWith('i18n:') ? [[name, title]] : [])),
)
const all = [
  textsOf(id => translations(id, source)),
  source === 'de' && build.application?.formal ? textsOf(id => translations(id, 'formal')) : {},
  clientTexts[source] ?? {},
].reduce(
  overlay,
  textsOf((id): Texts => (id === 'brivola.navigation' ? { shortcuts: titles } : {})),
)
const translated = overlay(clientTexts[language] ?? {}, alreadyInFile)
const { shortcuts = {} } = (translated['brivola.navigation'] ?? {}) as Record<string, Texts>
for (const name of Object.keys(shortcuts)) if (!(name in entries)) delete shortcuts[name]

const missing = without(
  all,
  overlay(
    textsOf(id => translations(id, 'further')?.[language]),
    translated,
  ),
)

const MARK = '@toTranslate:'
const marked = (texts: Texts): Texts =>
  Object.fromEntries(
    Object.entries(texts).map(([name, entry]) => [name, isText(entry) ? MARK + JSON.stringify(entry) : marked(entry as Texts)]),
  )
const code = JSON.stringify(overlay(marked(missing), translated)).replace(
  /"@toTranslate:(?:[^"\\]|\\.)*"/g,
  entry => `toTranslate(${JSON.parse(entry).slice(MARK.length)})`,
)
writeFileSync(file, `import { toTranslate } from '@app/shell/configuration/toTranslate'\n\nexport const ${language} = ${code}\n`)
spawnSync(process.execPath, [join(root, 'node_modules/@biomejs/biome/bin/biome'), 'check', '--write', file])
console.log(`
  clients/${client}/${language}.ts contains the missing texts, in "${source}". Replace each toTranslate(…) with the translation.
`)
if (clientTexts[language] !== alreadyInFile)
  console.log(`  In texts.ts, add: import { ${language} } from './${language}', and ${language} to the list of languages.\n`)
