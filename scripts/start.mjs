// npm start: starts the development server with sample data, and opens the app in the browser.
// npm start -- --rows 5000 fills its lists with that many rows. --phone prints addresses for phones in the same network.
// With EXPO_PUBLIC_SERVER=http://localhost:5280, the app uses that server instead.
import { spawn } from 'node:child_process'
import { createServer } from 'node:net'
import { networkInterfaces } from 'node:os'
import { join } from 'node:path'
import { parseArgs } from 'node:util'
import { installMissing, root } from './install.mjs'

const { values } = parseArgs({ options: { phone: { type: 'boolean' }, rows: { type: 'string' } } })

/** Listens on the port. Returns undefined if it is in use. */
const listen = port =>
  new Promise(resolve => {
    const server = createServer()
    server.once('error', () => resolve(undefined))
    server.listen(port, () => resolve(server))
  })

/**
 * Finds a port for a server that starts later. This process also listens on the port 20000 above until it ends, so that no other
 * `npm start` chooses the same port before the server has started, or while it restarts.
 */
async function freePort(wanted) {
  for (let port = wanted; port < wanted + 100; port++) {
    const reservation = await listen(port + 20000)
    const probe = reservation && (await listen(port))
    if (probe) return new Promise(resolve => probe.close(() => resolve(port)))
    reservation?.close()
  }
  console.error(`There is no free port between ${wanted} and ${wanted + 99}. Stop a program that uses one of them and try again.`)
  process.exit(1)
}

const localAddress = () =>
  Object.values(networkInterfaces())
    .flat()
    .find(address => address?.family === 'IPv4' && !address.internal)?.address ?? 'localhost'

function ownBuildValues() {
  try {
    return JSON.parse(process.env.EXPO_PUBLIC_DEV_BUILD || '{}')
  } catch {
    console.error('EXPO_PUBLIC_DEV_BUILD is not valid JSON. Example: EXPO_PUBLIC_DEV_BUILD=\'{"supported_languages":["de"]}\'')
    process.exit(1)
  }
}

await installMissing()
// Loads the project's .env file, too. On Windows, it often contains the variables.
await import('../app/build/client.js')

const apiPort = await freePort(4180)
const outsidePort = await freePort(apiPort + 1)
const appPort = await freePort(8081)
const host = values.phone ? localAddress() : 'localhost'
const { EXPO_PUBLIC_SERVER: ownServer, EXPO_PUBLIC_OUTSIDE: ownOutside } = process.env
const server = ownServer ?? `http://${host}:${apiPort}`
const devBuild = {
  serverApiEndpoint: server,
  dashboardBaseUrl: server,
  release: false,
  outsideRoot: ownOutside ?? `http://${host}:${outsidePort}`,
  ...ownBuildValues(),
}

const children = []
let isLeaving = false
function start(program, args, { env = {}, stdio = 'inherit' } = {}) {
  const child = spawn(process.execPath, [join(root, 'node_modules', program), ...args], {
    cwd: root,
    env: { ...process.env, ...env },
    stdio,
  })
  child.on('exit', code => {
    if (!isLeaving) stop(code ?? 0)
  })
  children.push(child)
}
function stop(code) {
  for (const child of children) child.kill()
  process.exit(code)
}
// The server and Expo also receive Ctrl+C. Gives them half a second to end by themselves.
process.on('SIGINT', () => {
  isLeaving = true
  setTimeout(() => stop(0), 500)
})
process.on('SIGTERM', () => stop(0))

// Restarts the development server when the sample data change.
const rows = values.rows ? ['--rows', values.rows] : []
const ports = ['--port', String(apiPort), '--outside-port', String(outsidePort)]
const watched = ['watch', '--clear-screen=false', 'dev/api', ...ports, ...rows]
start('tsx/dist/cli.mjs', watched, { stdio: ['ignore', 'inherit', 'inherit'] })
start('expo/bin/cli', ['start', '--port', String(appPort), ...(values.phone ? [] : ['--web'])], {
  env: {
    EXPO_PUBLIC_DEV: '1',
    EXPO_PUBLIC_DEV_BUILD: JSON.stringify(devBuild),
    EXPO_NO_TELEMETRY: '1',
    // The QR code would open an app that lacks this app's native parts.
    EXPO_NO_QR_CODE: '1',
    EXPO_OFFLINE: '1',
  },
})

/** Waits until a server responds. The app's address is printed after that, so that it appears below all other output. */
async function untilAnswered(url) {
  while (true) {
    try {
      return await fetch(url, { method: 'HEAD' })
    } catch {
      await new Promise(resolve => setTimeout(resolve, 300))
    }
  }
}

await Promise.all([untilAnswered(`http://localhost:${apiPort}/dev/`), untilAnswered(`http://localhost:${appPort}/`)])
const signIn = ownServer
  ? `The app uses ${ownServer}, not the development server.`
  : 'Sign in as mila@dorva.example with the password sternenkaffee.'
console.log(`
  The app            http://${host}:${appPort}
  Its components     http://${host}:${appPort}/?components

  ${signIn} Ctrl+C stops the app and the server.
`)
