import { spawn } from 'node:child_process'
import { join } from 'node:path'
import { root } from '../scripts/install.mjs'
import { serveFolder } from '../scripts/static-server.mjs'
import { run } from '../scripts/steps.mjs'

const apiPort = 24680
const build = (project, port) => ({ project, folder: join(root, 'dist/bench', project), port, url: `http://localhost:${port}/` })

/** Minified bundles, as customers get them. */
export const builds = {
  app: build('.', apiPort + 2),
  minimal: build('bench/minimal', apiPort + 3),
  page: build('bench/page', apiPort + 4),
}

async function make({ project, folder }) {
  const env = {
    CI: '1',
    EXPO_OFFLINE: '1',
    EXPO_PUBLIC_SERVER: `http://localhost:${apiPort}`,
    EXPO_PUBLIC_OUTSIDE: `http://localhost:${apiPort + 1}`,
  }
  const { ok, output } = await run('expo/bin/cli', ['export', '--platform', 'web', '--output-dir', folder, join(root, project)], {
    env,
  })
  if (!ok) throw new Error(output)
}

async function startApi() {
  const args = [join(root, 'node_modules/tsx/dist/cli.mjs'), 'dev/api', '--port', String(apiPort)]
  const api = spawn(process.execPath, args, { cwd: root, stdio: ['ignore', 'pipe', 'inherit'] })
  // Also after a measurement that failed: a server that goes on would hold the ports of the next one.
  process.once('exit', () => api.kill())
  await new Promise((resolve, reject) => {
    api.stdout.once('data', resolve)
    api.once('exit', () => reject(new Error('The development server did not start.')))
  })
  return api
}

/** Makes all bundles, starts the development server and serves them; the result stops everything. */
export async function serveBuilds() {
  for (const each of Object.values(builds)) {
    console.log(`Building ${each.project}`)
    await make(each)
  }
  const api = await startApi()
  const servers = await Promise.all(Object.values(builds).map(({ folder, port }) => serveFolder(folder, port)))
  return () => {
    api.kill()
    for (const server of servers) server.close()
  }
}
