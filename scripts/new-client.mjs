// npm run new-client -- kornblum "Kornblum": creates a client's folder from the template.
import { spawnSync } from 'node:child_process'
import { randomUUID } from 'node:crypto'
import { cpSync, existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { installMissing, root } from './install.mjs'

const [name, title] = process.argv.slice(2)
if (!/^[a-z][a-z0-9]*$/.test(name ?? '') || !title) {
  console.error(`Give the name of the client's folder, and the name that customers see: npm run new-client -- kornblum "Kornblum"
The folder's name may only contain small letters and digits, and starts with a letter.`)
  process.exit(1)
}
const clients = join(root, 'clients')
const folder = join(clients, name)
if (existsSync(folder)) {
  console.error(`clients/${name} already exists.`)
  process.exit(1)
}

await installMissing()

const readClient = path => JSON.parse(readFileSync(join(path, 'client.json'), 'utf8'))
const others = readdirSync(clients, { withFileTypes: true }).filter(entry => entry.isDirectory())
const appIds = others.map(other => Number(readClient(join(clients, other.name)).build.appId))

cpSync(join(root, 'templates/client'), folder, { recursive: true })
// Sample pictures, until the client has its own. The template doesn't use `header.png`.
cpSync(join(clients, 'plain/pictures'), join(folder, 'pictures'), {
  recursive: true,
  filter: file => !file.endsWith('header.png'),
})
cpSync(join(clients, 'plain/fonts'), join(folder, 'fonts'), { recursive: true, filter: file => !file.includes('Lato') })

const pages = join(folder, 'pages')
for (const page of readdirSync(pages).filter(file => file.endsWith('.html'))) {
  const text = readFileSync(join(pages, page), 'utf8')
  writeFileSync(
    join(pages, page),
    text.replaceAll('{{client}}', () => title.replaceAll('&', '&amp;')),
  )
}

const { build, ...client } = readClient(folder)
const ids = { appId: String(Math.max(...appIds) + 1), clientId: randomUUID(), clientSlug: name }
const own = { ...client, name: title, storeId: `example.${name}.app`, platformId: name, build: { ...build, ...ids } }
writeFileSync(join(folder, 'client.json'), JSON.stringify(own))
spawnSync(process.execPath, [join(root, 'node_modules/@biomejs/biome/bin/biome'), 'check', '--write', folder])

// Windows' shells don't accept `CLIENT=… npm start`. PowerShell's `>` writes UTF-16, which Node ignores in .env.
const start =
  process.platform === 'win32' ? `write CLIENT=${name} into .env with an editor, then npm start` : `CLIENT=${name} npm start`
console.log(`
  clients/${name}: ${title}'s app, with the sample's customers, places and rewards
  To open it:    ${start}
  To change it:  see clients/README.md, and search docs/changes.md for a word of your change
  To check it:   npx jest --silent clients
`)
