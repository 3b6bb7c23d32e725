import { mkdtempSync, readFileSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

const live = 'https://api.kornblum.example'
const staging = 'https://test.kornblum.example'
const local = 'http://localhost:4180'
const newTexts = readFileSync(join(__dirname, '../../templates/client/texts.ts'), 'utf8')

interface Release {
  inFile?: string
  forThisBuild?: string
  mapsKey?: string
  domain?: string
  /** The store id in Firebase's file for iPhones. */
  firebase?: string
  texts?: string
}

function faultsOf(release: Release) {
  const { inFile = live, forThisBuild, mapsKey, domain = 'kornblum.com', firebase = 'com.kornblum.app' } = release
  const client = {
    servers: { api: inFile, outside: inFile },
    storeId: 'com.kornblum.app',
    accounts: { ownLinks: true },
    build: { linkDomains: { production: domain } },
  }
  const clientFolder = mkdtempSync(join(tmpdir(), 'client-'))
  writeFileSync(join(clientFolder, 'GoogleService-Info.plist'), `<key>BUNDLE_ID</key>\n<string>${firebase}</string>`)
  writeFileSync(join(clientFolder, 'texts.ts'), release.texts ?? "const support = '+43 732 123456'")
  const env = process.env
  process.env = { ...env, EXPO_PUBLIC_SERVER: forThisBuild, EXPO_PUBLIC_OUTSIDE: forThisBuild, GOOGLE_MAPS_KEY: mapsKey }
  let faults: typeof import('./releaseFaults') | undefined
  jest.isolateModules(() => {
    jest.doMock('./client', () => ({ client, clientFolder, clientName: 'kornblum' }))
    faults = require('./releaseFaults')
  })
  process.env = env
  return faults!
}

test.each([
  { title: "the client's servers", inFile: live, phones: true, browsers: true, isTestVersion: false },
  { title: 'a test server in .env', inFile: live, forThisBuild: staging, phones: false, browsers: true, isTestVersion: true },
  { title: "a new client's made-up servers", inFile: local, phones: false, browsers: false, isTestVersion: true },
  { title: "a new client's made-up phone number", texts: newTexts, phones: false, browsers: false, isTestVersion: false },
  { title: 'it in a test version', texts: newTexts, forThisBuild: staging, phones: false, browsers: true, isTestVersion: true },
  { title: 'a local server on purpose', inFile: live, forThisBuild: local, phones: true, browsers: true, isTestVersion: true },
])('releases with $title', ({ phones, browsers, isTestVersion, ...release }) => {
  const faults = faultsOf(release)
  expect([!faults.phoneFaults.ios.length, !faults.browserFault, faults.isTestVersion]).toEqual([phones, browsers, isTestVersion])
})

test.each([
  { title: 'a key for maps', mapsKey: 'key', android: true, ios: true },
  { title: 'no key for maps', android: false, ios: true },
  { title: 'no key for maps, for trying the app on this machine', forThisBuild: local, android: true, ios: true },
  { title: "another client's file from Firebase", mapsKey: 'key', firebase: 'com.kornblum.app2', android: true, ios: false },
  { title: 'links to a short domain', mapsKey: 'key', domain: 'com', android: true, ios: true },
  { title: 'links to the made-up domain', mapsKey: 'key', domain: 'example', android: false, ios: false },
  { title: 'links to an address', mapsKey: 'key', domain: 'https://kornblum.com', android: false, ios: false },
  { title: 'links to a path', mapsKey: 'key', domain: 'kornblum.com/app', android: false, ios: false },
  { title: 'links to a domain in capital letters', mapsKey: 'key', domain: 'Kornblum.com', android: false, ios: false },
])('releases for phones with $title', ({ android, ios, ...release }) => {
  const { phoneFaults } = faultsOf(release)
  expect([!phoneFaults.android.length, !phoneFaults.ios.length]).toEqual([android, ios])
})
