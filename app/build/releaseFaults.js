/** Finds values that customers mustn't get, such as the made-up servers of new clients, and a missing key for maps. */
const { client, clientName } = require('./client')

const { api, outside } = client.servers
const { EXPO_PUBLIC_SERVER = api, EXPO_PUBLIC_OUTSIDE = outside } = process.env
const isLocal = url => /^https?:\/\/(localhost|127\.|\[::1\])/.test(url)
const file = `clients/${clientName}/client.json`

/** The servers that the app will use. */
const servers = [EXPO_PUBLIC_SERVER, EXPO_PUBLIC_OUTSIDE]
const localServers = servers.filter(isLocal)
const hasOtherServers = EXPO_PUBLIC_SERVER !== api || EXPO_PUBLIC_OUTSIDE !== outside
const isTestVersion = hasOtherServers || localServers.length > 0
/** A build may name a local server on purpose, for example to try the app on this machine. */
const isForCustomers = !isLocal(process.env.EXPO_PUBLIC_SERVER ?? '')

const serverFault =
  isForCustomers &&
  localServers.length > 0 &&
  `Customers can't reach ${localServers.join(' and ')}. Write the client's servers into ${file}.`

/** Only for phones: nobody would notice that the app in the stores uses a test server that is still in `.env`. */
const otherServersFault =
  isForCustomers &&
  hasOtherServers &&
  `This app would use ${servers.join(' and ')}, but ${file} names other servers.
Remove EXPO_PUBLIC_SERVER and EXPO_PUBLIC_OUTSIDE from .env and the environment. For a test version, change client.json instead.`

const storeIdFault =
  isForCustomers &&
  client.storeId.startsWith('example.') &&
  `"storeId" in ${file} is still "${client.storeId}". Choose the client's own: after the first upload, it can't be changed.`

const linksFault =
  isForCustomers &&
  client.accounts?.ownLinks &&
  client.build.linkDomains.production === 'example' &&
  `Links wouldn't open the app: "linkDomains" in ${file} still has the made-up domain "example". Enter the client's own.`

const mapsKeyFault =
  isForCustomers &&
  !process.env.GOOGLE_MAPS_KEY &&
  `Maps would be empty on Android. Write GOOGLE_MAPS_KEY into .env (see "Maps" in docs/services.md), or GOOGLE_MAPS_KEY=none if the
app has no maps. Then run "npx expo prebuild --clean --platform android" again.`

const phoneFaults = [storeIdFault, linksFault, otherServersFault, serverFault].filter(Boolean)
const androidFaults = [...phoneFaults, mapsKeyFault].filter(Boolean)

module.exports = { androidFaults, isTestVersion, localServers, phoneFaults, serverFault, servers }
