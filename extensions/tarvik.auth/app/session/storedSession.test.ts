const key = 'app-20417:tarvik.auth.session'
const session = '{"access_token":"token"}'

test.each<[string, { storage?: object; keyChain?: object; found?: string }]>([
  ['a new installation ignores the session that an iPhone has kept in its keychain', { keyChain: { [key]: session } }],
  ['later starts restore the session', { storage: { installed: '1' }, keyChain: { [key]: session }, found: session }],
  [
    'the session stays if the storage was already full when the app was first opened',
    { storage: { places: '[]' }, keyChain: { [key]: session }, found: session },
  ],
  [
    'the unencrypted session of the app that this one replaces moves to the keychain',
    { storage: { [key]: session }, found: '{"access_token":"token","isFromFormerApp":true}' },
  ],
])('%s', async (_, { storage = {}, keyChain = {}, found }) => {
  jest.resetModules()
  globalThis.devDevice = { platform: { os: 'ios' } }
  require('@app/device/storage')
  require('@app/device/secure-store')
  for (const entry of Object.entries(storage)) dev.storage.entries.set(...entry)
  for (const entry of Object.entries(keyChain)) dev.secureStore.entries.set(...entry)

  expect(await require('./storedSession').getSession()).toBe(found)
  expect(dev.secureStore.entries.get(key)).toBe(found)
  expect(dev.storage.entries.has(key)).toBe(false)
})

test('if the keychain is broken, customers who update from the former app stay signed in until they sign out', async () => {
  jest.resetModules()
  globalThis.devDevice = { platform: { os: 'android' } }
  require('@app/device/storage')
  require('@app/device/secure-store')
  dev.storage.entries.set(key, session)
  dev.secureStore.fail = true
  const { clearSession, getSession, readToken } = require('./storedSession')
  expect(readToken(await getSession())).toBe('token')
  await expect(clearSession()).rejects.toThrow('keychain')
  expect(dev.storage.entries.has(key)).toBe(false)
})

test.each([
  ['at logout', '1'],
  ['after a new installation', undefined],
])("an old session that the keychain can't delete is overwritten %s", async (_, installed) => {
  jest.resetModules()
  globalThis.devDevice = { platform: { os: 'ios' } }
  const { secureStore } = require('@app/device/secure-store')
  const { storage } = require('@app/device/storage')
  if (installed) await storage.setItem('installed', installed)
  await secureStore.set(key, session)
  jest.spyOn(secureStore, 'remove').mockRejectedValue(new Error('locked'))
  const { clearSession, getSession, readToken } = require('./storedSession')
  if (installed) await clearSession()
  expect(readToken(await getSession())).toBe('')
  expect(readToken(await secureStore.get(key))).toBe('')
})
