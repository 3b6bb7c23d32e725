import { networkInterfaces } from 'node:os'
import { parseArgs } from 'node:util'
import { startServer } from './startServer'

const { values } = parseArgs({ options: { port: { type: 'string' }, 'outside-port': { type: 'string' } } })
const port = Number(values.port ?? 4180)

startServer({ port, outsidePort: Number(values['outside-port'] ?? port + 1) }).then(
  ({ url, outsideUrl }) => {
    const inTheNetwork = Object.values(networkInterfaces()).flat()
    const address = inTheNetwork.find(entry => entry?.family === 'IPv4' && !entry.internal)?.address
    console.log(
      `Development API server: ${url}/dev/${address ? ` (phones: http://${address}:${port})` : ''}, outside services: ${outsideUrl}`,
    )
  },
  (error: NodeJS.ErrnoException) => {
    console.error(error.code === 'EADDRINUSE' ? `Port ${port} or ${port + 1} is taken: choose another one with --port.` : error)
    process.exit(1)
  },
)
