const live = 'https://api.kornblum.example'
const staging = 'https://test.kornblum.example'
const local = 'http://localhost:4180'

function faultsOf(inFile: string, forThisBuild?: string, mapsKey?: string) {
  const client = { servers: { api: inFile, outside: inFile }, storeId: 'com.kornblum.app' }
  const env = process.env
  process.env = { ...env, EXPO_PUBLIC_SERVER: forThisBuild, EXPO_PUBLIC_OUTSIDE: forThisBuild, GOOGLE_MAPS_KEY: mapsKey }
  let faults: typeof import('./releaseFaults') | undefined
  jest.isolateModules(() => {
    jest.doMock('./client', () => ({ client, clientName: 'kornblum' }))
    faults = require('./releaseFaults')
  })
  process.env = env
  return faults!
}

test.each([
  { title: "the client's servers", inFile: live, phones: true, browsers: true, isTestVersion: false },
  { title: 'a test server in .env', inFile: live, forThisBuild: staging, phones: false, browsers: true, isTestVersion: true },
  { title: "a new client's made-up servers", inFile: local, phones: false, browsers: false, isTestVersion: true },
  { title: 'a local server on purpose', inFile: live, forThisBuild: local, phones: true, browsers: true, isTestVersion: true },
])('releases with $title', ({ inFile, forThisBuild, phones, browsers, isTestVersion }) => {
  const faults = faultsOf(inFile, forThisBuild)
  expect([!faults.phoneFaults.length, !faults.serverFault, faults.isTestVersion]).toEqual([phones, browsers, isTestVersion])
})

test.each([
  { title: 'a key', mapsKey: 'key', canRelease: true },
  { title: 'no key', canRelease: false },
  { title: 'no key, for trying the app on this machine', forThisBuild: local, canRelease: true },
])('Android releases with $title for maps', ({ mapsKey, forThisBuild, canRelease }) => {
  const { androidFaults, phoneFaults } = faultsOf(live, forThisBuild, mapsKey)
  expect([!androidFaults.length, !phoneFaults.length]).toEqual([canRelease, true])
})
