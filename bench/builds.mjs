import { spawn } from 'node:child_process'
import { join, resolve } from 'node:path'
import { root } from '../scripts/install.mjs'
import { serveFolder } from '../scripts/static-server.mjs'
import { run } from '../scripts/steps.mjs'

const apiPort = 24680
const build = (project, port, checkout = { root, apiPort }) => ({ project, port, ...checkout, url: `http://localhost:${port}/` })

/** Minified bundles, as in production. */
export const builds = {
  app: build('.', apiPort + 2),
  minimal: build('bench/minimal', apiPort + 3),
  page: build('bench/page', apiPort + 4),
}

/** Builds the app of another checkout, with its own development server. */
export const buildOf = folder => build('.', apiPort + 12, { root: resolve(folder), apiPort: apiPort + 10 })

const folderOf = ({ root, project }) => join(root, 'dist/bench', project)

async function make(build) {
  const { root, project, apiPort } = build
  const env = {
    CI: '1',
    EXPO_OFFLINE: '1',
    EXPO_PUBLIC_SERVER: `http://localhost:${apiPort}`,
    EXPO_PUBLIC_OUTSIDE: `http://localhost:${apiPort + 1}`,
  }
  const args = ['export', '--platform', 'web', '--output-dir', folderOf(build), join(root, project)]
  const { ok, output } = await run('expo/bin/cli', args, { env, folder: root })
  if (!ok) throw new Error(output)
}

async function startApi({ root, apiPort }) {
  const args = [join(root, 'node_modules/tsx/dist/cli.mjs'), 'dev/api', '--port', String(apiPort)]
  const api = spawn(process.execPath, args, { cwd: root, stdio: ['ignore', 'pipe', 'inherit'] })
  // Also stops the server if a measurement fails. Otherwise, the next run would find its port in use.
  process.once('exit', () => api.kill())
  await new Promise((resolve, reject) => {
    api.stdout.once('data', resolve)
    api.once('exit', () => reject(new Error('The development server did not start.')))
  })
  return api
}

/** Builds all bundles, starts the development servers and serves the bundles. Returns a function that stops everything. */
export async function serveBuilds(others) {
  const all = [...Object.values(builds), ...others]
  for (const each of all) {
    console.log(`Building ${join(each.root, each.project)}`)
    await make(each)
  }
  const apis = await Promise.all([builds.app, ...others].map(startApi))
  const servers = await Promise.all(all.map(each => serveFolder(folderOf(each), each.port)))
  return () => {
    for (const api of apis) api.kill()
    for (const server of servers) server.close()
  }
}
