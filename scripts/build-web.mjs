// npm run build:web builds the chosen client's app into dist/web. If its address ends with /club, set WEB_PATH=/club.
import { spawnSync } from 'node:child_process'
import { mkdirSync, readdirSync, renameSync, rmSync } from 'node:fs'
import { basename, join } from 'node:path'
import { installMissing, root } from './install.mjs'

await installMissing()
const { advice, unreachableServers } = (await import('../app/build/servers.js')).default
const unreachable = unreachableServers()
if (unreachable.length) {
  console.error(`Customers can't reach ${unreachable.join(' and ')}.\n${advice}
To try the app on this machine, use the development server: EXPO_PUBLIC_SERVER=http://localhost:4180 (or its --port)`)
  process.exit(1)
}
if (!process.env.EXPO_PUBLIC_MAP_TILES) console.warn('Maps will show pins on an empty grid: see "Maps" in docs/services.md.')
const program = [
  join(root, 'node_modules/expo/bin/cli'),
  'export',
  '--platform',
  'web',
  '--output-dir',
  'dist/web',
  '--source-maps',
]
const { status } = spawnSync(process.execPath, program, { cwd: root, stdio: 'inherit' })
if (status !== 0) process.exit(status ?? 1)

// The source maps find an error's place in the code. They contain the whole code, so they mustn't be published with the app.
const scripts = join(root, 'dist/web/_expo')
const maps = join(root, 'dist/maps')
rmSync(maps, { recursive: true, force: true })
mkdirSync(maps)
for (const file of readdirSync(scripts, { recursive: true })) {
  if (file.endsWith('.map')) renameSync(join(scripts, file), join(maps, basename(file)))
}
