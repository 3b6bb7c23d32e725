const key = 'app-20417:tarvik.auth.session'
const session = '{"access_token":"token"}'

test.each<[string, { storage?: object; keyChain?: object; found?: string }]>([
  [
    'a new installation on an iPhone signs nobody in: its key chain has outlived the former one',
    { keyChain: { [key]: session } },
  ],
  ['every later start signs in again', { storage: { installed: '1' }, keyChain: { [key]: session }, found: session }],
  ['the session of a version that kept it in the open moves to the key chain', { storage: { [key]: session }, found: session }],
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

test('a session that the key chain refuses to remove at logout is emptied', async () => {
  jest.resetModules()
  const { secureStore } = require('@app/device/secure-store')
  await require('@app/device/storage').storage.setItem('installed', '1')
  const { clearSession, readToken } = require('./storedSession')
  await secureStore.set(key, session)
  jest.spyOn(secureStore, 'remove').mockRejectedValue(new Error('locked'))
  await clearSession()
  expect(readToken(await secureStore.get(key))).toBe('')
})
