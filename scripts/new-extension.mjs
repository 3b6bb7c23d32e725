// npm run new-extension -- tarvik.example "What it adds"
import { cpSync, existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'

const [id, description = 'What it adds, its settings, its screens.'] = process.argv.slice(2)
if (!/^[a-z]+\.[a-z][a-z0-9-]*$/.test(id ?? '')) {
  console.error('Name the new extension: npm run new-extension -- vendor.name "What it adds"')
  process.exit(1)
}

const root = fileURLToPath(new URL('..', import.meta.url))
const folder = join(root, 'extensions', id)
if (existsSync(folder)) {
  console.error(`extensions/${id} exists already.`)
  process.exit(1)
}

cpSync(join(root, 'templates/extension'), folder, { recursive: true })
for (const file of readdirSync(folder, { recursive: true }).map(name => join(folder, name))) {
  if (statSync(file).isDirectory()) continue
  const text = readFileSync(file, 'utf8').replaceAll('EXTENSION_ID', id).replaceAll('DESCRIPTION', description)
  writeFileSync(file, text)
}
console.log(`extensions/${id} is there. Add it to extensions/index.ts, then run npm install.`)
