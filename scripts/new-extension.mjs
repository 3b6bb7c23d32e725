// Adds an extension with a list, a page for each item, a form, and a tile for the home screen. For example, for recipes:
// npm run new-extension -- tarvik.example "What it adds" recipe
import { spawnSync } from 'node:child_process'
import { cpSync, existsSync, readdirSync, readFileSync, renameSync, statSync, writeFileSync } from 'node:fs'
import { basename, dirname, join } from 'node:path'
import { installMissing, installPackages, root } from './install.mjs'

const [id, description = 'What it adds, its settings, its screens.', one = 'entry'] = process.argv.slice(2)
if (!/^[a-z]+\.[a-z][a-z0-9-]*$/.test(id ?? '') || !/^[a-z]+$/.test(one)) {
  console.error(`Name the new extension, and the items of its list: npm run new-extension -- vendor.name "What it adds" recipe`)
  process.exit(1)
}
const folder = join(root, 'extensions', id)
if (existsSync(folder)) {
  console.error(`extensions/${id} already exists.`)
  process.exit(1)
}

const capital = word => word[0].toUpperCase() + word.slice(1)
const many = /[^aeiou]y$/.test(one) ? `${one.slice(0, -1)}ies` : `${one}${/([sxz]|[cs]h)$/.test(one) ? 'es' : 's'}`
const features = join(root, 'dev/api/features')
const requests = join(features, `${many}.ts`)
const theme = join(root, 'extensions/tarvik.vethora/app/getTheme.ts')
const address = new RegExp(`client}?/${many}\\b`)
const files = readdirSync(features, { recursive: true }).filter(name => name.endsWith('.ts'))
const isTaken = existsSync(requests) || existsSync(join(features, many))
if (isTaken || files.some(name => address.test(readFileSync(join(features, name), 'utf8')))) {
  console.error(`The development server already has ${many}. Choose another word for the items.`)
  process.exit(1)
}

await installMissing()
copyTemplate()
register()
installPackages('install')
console.log(`
  extensions/${id}/app/${many}/: a list of ${many}, a page for each, a form, and a tile for the home screen
  dev/api/features/${many}.ts: the development server's responses

  To see them, run npm start, press "Use" beside "showcase" on the development server's page, and reload the app. The list is on the
  last tab, and the tile under "Treueclub" > "Alle Bausteine". For further steps, see extensions/README.md.
`)

/** Replaces the template's word "entry" with the extension's own. */
function rename(text) {
  return text
    .replace(/(?<!import type \{ )Entries/g, capital(many)) // keeps the import of the kit's type `Entries`
    .replaceAll('Entry', capital(one))
    .replaceAll('entries', many)
    .replaceAll('ENTRIES', many.toUpperCase())
    .replaceAll('entry', one)
}

function fill(text) {
  return rename(text)
    .replaceAll('.EXTENSION_ID', `['${id}']`)
    .replaceAll('EXTENSION_ID', id)
    .replaceAll('DESCRIPTION', description)
}

function copyTemplate() {
  cpSync(join(root, 'templates/extension'), folder, { recursive: true })
  const names = readdirSync(folder, { recursive: true }).map(name => join(folder, name))
  for (const file of names.filter(name => !statSync(name).isDirectory())) writeFileSync(file, fill(readFileSync(file, 'utf8')))
  // Renames the deepest paths first, because renaming a folder changes the paths inside it.
  for (const file of names.reverse()) renameSync(file, join(dirname(file), rename(basename(file))))
  writeFileSync(requests, fill(readFileSync(join(root, 'templates/requests.ts'), 'utf8')).replaceAll("'../dev/api/", "'../"))
}

function addStyles(name) {
  const text = readFileSync(theme, 'utf8')
    .replace('import { styleSheet }', line => `import { themeStyles as ${name} } from '${id}/app/theme'\n${line}`)
    .replace('\n  ...styleSheet,', line => `\n  ...${name},${line}`)
  writeFileSync(theme, text)
}

/** Tells `useSelector` the type of the extension's part of the store. */
function nameSlice() {
  const file = join(root, 'extensions/state.ts')
  const line = `    '${id}': SliceOf<typeof import('${id}/app/${many}/${many}').reducer>\n`
  writeFileSync(
    file,
    readFileSync(file, 'utf8').replace('  }\n}\n', end => line + end),
  )
}

/** Adds a line at the end of a list in the development server's data. */
function addSample(file, list, line) {
  const path = join(features, file)
  const text = readFileSync(path, 'utf8')
  const end = text.indexOf('\n]\n', text.indexOf(`const ${list} = [`))
  writeFileSync(path, `${text.slice(0, end)}\n  ${line},${text.slice(end)}`)
}

/** Adds the list and the tile to the sample screens, which the tests in e2e/wholeApp use, too. */
function addSamples() {
  addSample('configuration/documents/showcase.ts', 'mediaAndMore', `entry('${capital(many)}', '${id}.${capital(one)}ListScreen')`)
  addSample('settings/screens.ts', 'everyComponent', `node('${capital(one)}Tile')`)
}

/** Adds the extension at the end of the registry, so that it doesn't affect the extensions before it. */
function register() {
  const registry = join(root, 'extensions/index.ts')
  const name = id.replace(/[.-](\w)/g, (_, letter) => letter.toUpperCase())
  const text = readFileSync(registry, 'utf8')
    .replace("from '@app/framework'\n", line => `${line}import * as ${name} from '${id}'\n`)
    .replace('\n} satisfies', `\n  '${id}': ${name},\n} satisfies`)
  writeFileSync(registry, text)
  nameSlice()
  addStyles(name)
  addSamples()
  const biome = join(root, 'node_modules/@biomejs/biome/bin/biome')
  spawnSync(process.execPath, [biome, 'check', '--write', join(root, 'extensions'), features])
}
