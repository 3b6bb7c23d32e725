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

// The development server reads this variable as soon as it's imported, and then sends the client's settings.
process.env.CLIENT = client
const { World } = require('../dev/api/server/world')
const { auth = {}, loyalty = {}, navigation = {} } = require('../dev/api/features/settings/settings').settings.of(new World())
const entries: Record<string, { title?: string; children?: string[] }> = require(join(folder, 'shortcuts')).shortcuts
const inMenus = Object.values(entries).flatMap(({ children = [] }) => children.map(name => entries[name]))
const opened = JSON.stringify([inMenus, navigation.screens?.home])
/** Says whether the client's tabs, menus, home screen or login use an extension. */
const isUsed: Record<string, boolean> = {
  'tarvik.facebook': auth.enable_facebook_login,
  'tarvik.google-signin': auth.google_login?.enabled_android || auth.google_login?.enabled_ios,
  'tarvik.firebase-phone-auth': auth.enable_firebase_phone_auth,
  'tarvik.events': opened.includes('tarvik.events.'),
  'tarvik.cms': opened.includes('tarvik.cms.'),
  'tarvik.fbnewsfeed': opened.includes('tarvik.fbnewsfeed.'),
  'tarvik.invoice': /tarvik\.invoice\.|"(invoice|scan)_/.test(opened),
}
const isUnused = (id: string) => isUsed[id] === false
const noteAboutUnused = "Translate these last: the client's tabs, menus, home screen and login don't use them."

const login = ['tarvik.auth', 'tarvik.facebook', 'tarvik.google-signin', 'tarvik.firebase-phone-auth']
const extensions = readdirSync(join(root, 'extensions')).filter(id => translations(id, 'de'))
const byImportance = ['brivola.navigation', 'brivola.application', ...login, 'tarvik.loyalty', ...extensions]
/** Starts with what customers see first, and ends with unused extensions. */
const ids = [...new Set([...byImportance.filter(id => !isUnused(id)), ...byImportance])]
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

const hasOwnPointName = !JSON.stringify(loyalty.point_name_plural ?? 'Punkte').includes('Punkte')
const namesPoints = (entry?: string | Texts) => JSON.stringify(entry ?? '').includes('{{pointName')
/** Removes ready-made translations that say "points", if the client calls them "stars". */
const fitting = (ready: Texts, texts: Texts = {}): Texts =>
  Object.fromEntries(
    Object.entries(ready).flatMap(([name, entry]): [string, string | Texts][] => {
      if (!isText(entry)) return [[name, fitting(entry as Texts, texts[name] as Texts)]]
      return hasOwnPointName && namesPoints(texts[name]) && !namesPoints(entry) ? [] : [[name, entry]]
    }),
  )
const ready = textsOf(id => translations(id, 'further')?.[language])
const missing = without(all, overlay(fitting(ready, all), translated))

const MARK = '@toTranslate:'
const marked = (texts: Texts): Texts =>
  Object.fromEntries(
    Object.entries(texts).map(([name, entry]) => [name, isText(entry) ? MARK + JSON.stringify(entry) : marked(entry as Texts)]),
  )
const found: Texts = overlay(marked(missing), translated)
const sorted = Object.fromEntries([...ids, ...Object.keys(found)].flatMap(id => (found[id] ? [[id, found[id]]] : [])))
const code = JSON.stringify(sorted)
  .replace(/"@toTranslate:(?:[^"\\]|\\.)*"/g, entry => `toTranslate(${JSON.parse(entry).slice(MARK.length)})`)
  .replace(`"${ids.find(id => isUnused(id) && found[id])}":`, `\n// ${noteAboutUnused}\n$&`)
writeFileSync(file, `import { toTranslate } from '@app/shell/configuration/toTranslate'\n\nexport const ${language} = ${code}\n`)
spawnSync(process.execPath, [join(root, 'node_modules/@biomejs/biome/bin/biome'), 'check', '--write', file])
console.log(`
  clients/${client}/${language}.ts contains the missing texts, in "${source}". Replace each toTranslate(…) with the translation.
`)
if (clientTexts[language] !== alreadyInFile) {
  const [place, path] = existsSync(join(folder, 'texts.ts')) ? ['texts.ts', './'] : ['texts/index.ts', '../']
  console.log(`  In ${place}, add: import { ${language} } from '${path}${language}', and ${language} to the list of languages.\n`)
}
