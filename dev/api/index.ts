import { networkInterfaces } from 'node:os'
import { parseArgs } from 'node:util'
import { clientName } from '../../app/build/client'
import { samplePassword } from './features/accounts/sampleAccounts'
import { purposes } from './features/controls/samples'
import { startServer } from './startServer'

const { values } = parseArgs({
  options: { port: { type: 'string' }, 'outside-port': { type: 'string' }, rows: { type: 'string' } },
})
const port = Number(values.port ?? 4180)
const outsidePort = Number(values['outside-port'] ?? port + 1)

const customers = Object.entries(purposes).map(([name, purpose]) => `    ${name.padEnd(6)} ${purpose}`)
// With EXPO_PUBLIC_SERVER, the app uses another server, which doesn't know the sample customers.
const whoToSignInAs = process.env.EXPO_PUBLIC_SERVER
  ? ''
  : [`Sample customers: …@dorva.example, password ${samplePassword}`, ...customers].join('\n')

function greet({ url, outsideUrl }: { url: string; outsideUrl: string }) {
  const inTheNetwork = Object.values(networkInterfaces()).flat()
  const address = inTheNetwork.find(entry => entry?.family === 'IPv4' && !entry.internal)?.address
  const forPhones = (ownPort: number) => (address ? ` (for phones: http://${address}:${ownPort})` : '')
  console.log(`
  Client             clients/${clientName}
  Development server ${url}${forPhones(port)}
  Outside services   ${outsideUrl}${forPhones(outsidePort)}
  Data and controls  ${url}/dev/

  ${whoToSignInAs}
`)
}

startServer({ port, outsidePort, rows: Number(values.rows ?? 0) }).then(greet, (error: NodeJS.ErrnoException) => {
  const isTaken = error.code === 'EADDRINUSE'
  console.error(isTaken ? `Port ${port} or ${outsidePort} is in use. Choose another one with --port.` : error)
  process.exit(1)
})

// Exits at once, because a restart would otherwise wait for open connections.
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => process.exit())
