import type { Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { serve } from '@hono/node-server'
import { apiOrigin, outsideOrigin } from './server/origins'
import { World, type WorldOptions } from './server/world'

export interface ServerOptions extends WorldOptions {
  /** Default: any free port. */
  port?: number
  outsidePort?: number
}

/** Starts a server with its own state. Several servers can run at the same time. */
export async function startServer({ port = 0, outsidePort = 0, ...options }: ServerOptions = {}) {
  const world = new World(options)
  const servers: Server[] = []
  const stop = async () => {
    await Promise.all(servers.map(close))
  }
  try {
    servers.push(await listen(apiOrigin(world).fetch, port))
    servers.push(await listen(outsideOrigin(world).fetch, outsidePort))
  } catch (error) {
    await stop()
    throw error
  }
  world.ports = { api: portOf(servers[0]), outside: portOf(servers[1]) }
  return { url: `http://localhost:${world.ports.api}`, outsideUrl: `http://localhost:${world.ports.outside}`, stop }
}

const portOf = (server: Server) => (server.address() as AddressInfo).port

function listen(fetch: (request: Request) => Response | Promise<Response>, port: number): Promise<Server> {
  return new Promise((resolve, reject) => {
    // Never closes idle connections: a test could send a request at the same moment, which would then fail.
    const serverOptions = { keepAliveTimeout: 0 }
    const server = serve({ fetch, port, serverOptions }, () => resolve(server)) as Server
    server.once('error', reject)
  })
}

/** Closes open connections, because waiting devices would keep the server running. */
function close(server: Server): Promise<void> {
  return new Promise(resolve => {
    server.close(() => resolve())
    server.closeAllConnections()
  })
}
