// Adds an extension with a list and a page for each item. For example, with a list of recipes:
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
const many = /[^aeiou]y$/.test(one) ? `${one.slice(0, -1)}ies` : `${one}s`
const feature = id.slice(id.indexOf('.') + 1)
const requests = join(root, 'dev/api/features', `${feature}.ts`)
const theme = join(root, 'extensions/tarvik.vethora/app/getTheme.ts')
if (existsSync(requests) || existsSync(requests.slice(0, -'.ts'.length))) {
  console.error(`The development server already has something called "${feature}". Choose another name.`)
  process.exit(1)
}

await installMissing()
copyTemplate()
register()
installPackages('install')
console.log(`
  extensions/${id}: a list of ${many} and a page for each, with their request, styles, texts and a test
  dev/api/features/${feature}.ts: the development server's responses

  Add a shortcut to open the list, for example at the end of mediaAndMore in dev/api/features/configuration/documents/showcase.ts:
  entry('Beispiel', '${id}.${capital(many)}Screen'),
`)

/** Replaces the template's word "entry" with the extension's own. */
function rename(text) {
  return text
    .replace(/(?<!import type \{ )Entries/g, capital(many)) // keeps the import of the kit's type `Entries`
    .replaceAll('Entry', capital(one))
    .replaceAll('entries', many)
    .replaceAll('entry', one)
}

function fill(text) {
  return rename(text)
    .replaceAll('.EXTENSION_ID', `['${id}']`)
    .replaceAll('EXTENSION_ID', id)
    .replaceAll('FEATURE', feature)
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
  spawnSync(process.execPath, [
    join(root, 'node_modules/@biomejs/biome/bin/biome'),
    'check',
    '--write',
    registry,
    folder,
    requests,
    theme,
  ])
}
