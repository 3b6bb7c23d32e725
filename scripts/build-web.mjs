// npm run build:web builds the chosen client's app into dist/web/NAME, or into dist/web-test/NAME if it uses other servers than
// those in client.json. If the app's address ends with /club, set WEB_PATH=/club. The folder is then called NAME-club.
import { copyFileSync, existsSync, mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { basename, join } from 'node:path'
import { installMissing, root } from './install.mjs'

await installMissing()
const { run } = await import('./steps.mjs')
const { client, clientName } = (await import('../app/build/client.js')).default
const { browserFault, isTestVersion, localServers, servers } = (await import('../app/build/releaseFaults.js')).default
if (browserFault) {
  console.error(`${browserFault}
For a test version, name its servers: EXPO_PUBLIC_SERVER=https://api.example.com EXPO_PUBLIC_OUTSIDE=https://services.example.com
To try the app on this machine, use the development server: EXPO_PUBLIC_SERVER=http://localhost:4180 (or its --port)`)
  process.exit(1)
}

const version = JSON.parse(readFileSync(join(root, 'platform/settings/build/version.json'), 'utf8'))
const title = `${client.name} ${version.name} (${version.code})${isTestVersion ? ', test version' : ''}`
const path = process.env.WEB_PATH?.replace(/^\/+|\/+$/g, '')
const basePath = path ? `/${path}` : ''
const folder = `dist/${isTestVersion ? 'web-test' : 'web'}/${clientName}${basePath.replaceAll('/', '-')}`
const web = join(root, folder)
const page = join(web, 'index.html')
const release = join(web, `index-${version.code}.html`)
const wasBuilt = existsSync(release)
console.log(`Building ${title}. The first build takes some minutes.`)
const { ok, output } = await run('expo/bin/cli', ['export', '--platform', 'web', '--output-dir', folder, '--source-maps'], {
  // Without EXPO_NO_DOTENV, Expo would also read files such as `.env.local`, which may name a test server.
  env: { CLIENT: clientName, APP_BASE_PATH: basePath, EXPO_NO_DOTENV: '1' },
})
if (!ok) {
  console.error(output)
  process.exit(1)
}

// The source maps find an error's place in the code. They contain the whole code, so they mustn't be published with the app.
const maps = join(root, 'dist/maps')
mkdirSync(maps, { recursive: true })
for (const file of readdirSync(web, { recursive: true })) {
  if (file.endsWith('.map')) renameSync(join(web, file), join(maps, basename(file)))
}
if (isTestVersion) {
  const html = readFileSync(page, 'utf8')
    .replace('</title>', ' (Test)</title><meta name="robots" content="noindex" />')
    // The name on an iPhone's home screen.
    .replace(/(?<=apple-mobile-web-app-title" content=")/, 'Test: ')
  writeFileSync(page, html)
}
// The next release replaces `index.html` on the web server. With this copy, the server can go back to this release.
copyFileSync(page, release)

console.log(`
  ${title} for https://…${basePath}/
  The app: ${folder}
  Its servers: ${servers.join(', ')}
  Source maps of all builds, for finding faults: dist/maps

Upload the app, index.html last. Keep the source maps, but don't upload them.
`)
if (wasBuilt && !isTestVersion) {
  console.warn(`You have built ${version.code} before. If customers already have it, raise \`code\` in platform/settings/build/version.json, and
build again. Otherwise, the upload replaces that release, and you can't go back to it.`)
}
if (localServers.length) console.warn(`Don't publish this build: only this machine can reach ${localServers.join(' and ')}.`)
if (!process.env.EXPO_PUBLIC_MAP_TILES) console.warn('Maps will show pins on an empty grid: see "Maps" in docs/services.md.')
