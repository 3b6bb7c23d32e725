/** Finds values of new clients that only work during development: the development server's addresses, and a made-up store id. */
const { client, clientName } = require('./client')

const { EXPO_PUBLIC_SERVER, EXPO_PUBLIC_OUTSIDE } = process.env
const isLocal = url => /^https?:\/\/(localhost|127\.|\[::1\])/.test(url)

/** The servers that the app will use. */
const servers = [EXPO_PUBLIC_SERVER ?? client.servers.api, EXPO_PUBLIC_OUTSIDE ?? client.servers.outside]
const localServers = servers.filter(isLocal)
/** A build may name a local server on purpose, for example to try the app on this machine. */
const isForCustomers = !isLocal(EXPO_PUBLIC_SERVER ?? '')

const serverFault =
  isForCustomers &&
  localServers.length > 0 &&
  `Customers can't reach ${localServers.join(' and ')}. Write the client's servers into clients/${clientName}/client.json, or name others for this build:
  EXPO_PUBLIC_SERVER=https://api.example.com EXPO_PUBLIC_OUTSIDE=https://services.example.com`

const storeIdFault =
  isForCustomers &&
  client.storeId.startsWith('example.') &&
  `"storeId" in clients/${clientName}/client.json is still "${client.storeId}". Choose the client's own: after the first upload, it can't be changed.`

module.exports = { localServers, serverFault, servers, storeIdFault }
