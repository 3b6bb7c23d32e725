/** Finds out which servers a bundle will use, and whether customers can reach them. */
const { client, clientName } = require('./client')

const isLocal = url => /^https?:\/\/(localhost|127\.|\[::1\])/.test(url)

function unreachableServers() {
  const { EXPO_PUBLIC_SERVER: api, EXPO_PUBLIC_OUTSIDE: outside } = process.env
  // A build may name a local server on purpose, for example to try the app on this machine.
  if (api && isLocal(api)) return []
  return [api ?? client.servers.api, outside ?? client.servers.outside].filter(isLocal)
}

const advice = `Write the client's servers into clients/${clientName}/client.json, or name others for this build:
  EXPO_PUBLIC_SERVER=https://api.example.com EXPO_PUBLIC_OUTSIDE=https://services.example.com`

module.exports = { advice, unreachableServers }
