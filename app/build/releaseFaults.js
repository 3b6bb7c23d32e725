/** Finds values that customers mustn't get, such as the made-up servers of new clients, and a missing key for maps. */
const { existsSync, readFileSync } = require('node:fs')
const { join } = require('node:path')
const { IOSConfig } = require('expo/config-plugins')
const { client, clientFolder, clientName } = require('./client')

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
Remove EXPO_PUBLIC_SERVER and EXPO_PUBLIC_OUTSIDE from all .env files and the environment. For a test version, change client.json
instead.`

const storeIdFault =
  isForCustomers &&
  client.storeId.startsWith('example.') &&
  `"storeId" in ${file} is still "${client.storeId}". Choose the client's own: after the first upload, it can't be changed.`

const linksFault =
  isForCustomers &&
  client.accounts?.ownLinks &&
  !/^(?!example$)[a-z\d-]+(\.[a-z\d-]+)*$/.test(client.build.linkDomains.production) &&
  `Links wouldn't open the app: "linkDomains" in ${file} has the domain "${client.build.linkDomains.production}".
Enter the client's own in small letters, such as "example.com" for links to https://${client.build.clientSlug}.example.com/.`

const textsFile = join(clientFolder, 'texts.ts')
const supportFault =
  isForCustomers &&
  existsSync(textsFile) &&
  readFileSync(textsFile, 'utf8').includes('+43 1 5550100') &&
  `Customers who are locked out would call a made-up number. Replace "support" in clients/${clientName}/texts.ts.`

const firebaseFile = join(clientFolder, 'GoogleService-Info.plist')
const firebaseFault =
  isForCustomers &&
  existsSync(firebaseFile) &&
  !readFileSync(firebaseFile, 'utf8').includes(`<string>${client.storeId}</string>`) &&
  `iPhones wouldn't get push messages: GoogleService-Info.plist in clients/${clientName} isn't for "${client.storeId}".
Download the right one (see "Firebase" in docs/services.md).`

const mapsKeyFault =
  isForCustomers &&
  !process.env.GOOGLE_MAPS_KEY &&
  `Maps would be empty on Android. Write GOOGLE_MAPS_KEY into clients/${clientName}/.env (see "Maps" in docs/services.md), or
GOOGLE_MAPS_KEY=none if the app has no maps. Then run "npx expo prebuild --clean --platform android" again.`

const browserFault = serverFault || (!isTestVersion && supportFault)
const faults = [storeIdFault, linksFault, otherServersFault, serverFault, supportFault]
const phoneFaults = {
  android: [...faults, mapsKeyFault].filter(Boolean),
  ios: [...faults, firebaseFault].filter(Boolean),
}

const root = join(__dirname, '../..')
const readStoreId = {
  android: () => /applicationId .*['"](.+)['"]/.exec(readFileSync(join(root, 'android/app/build.gradle'), 'utf8'))?.[1],
  ios: () => IOSConfig.BundleIdentifier.getBundleIdentifierFromPbxproj(root),
}

/** Compares the native project with the client. Otherwise, another client's customers could get this app as an update. */
function otherClientFault(platform) {
  const storeId = (platform === 'android' && client.androidStoreId) || client.storeId
  const found = isForCustomers && readStoreId[platform]()
  return (
    found &&
    found !== storeId &&
    `The folder ${platform}/ is for "${found}", but the app of the client "${clientName}" is "${storeId}".
Check CLIENT in .env, and run "npx expo prebuild --clean --platform ${platform}" again.`
  )
}

module.exports = { browserFault, isTestVersion, localServers, otherClientFault, phoneFaults, servers }
