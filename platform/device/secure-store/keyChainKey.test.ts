import { keyChainKey } from './keyChainKey'

test.each([
  ['app-12:tarvik.auth.session', 'app-12.tarvik.auth.session'],
  ['device-user', 'device-user'],
  ['a b/ü_1', 'a.b.._1'],
])('the key %s becomes %s in the keychain', (key, expected) => {
  expect(keyChainKey(key)).toBe(expected)
})
