import { keyChainKey } from './keyChainKey'

test.each([
  ['app-12:tarvik.auth.session', 'app-12.tarvik.auth.session'],
  ['device-user', 'device-user'],
  ['a b/ü_1', 'a.b.._1'],
])('the keychain entry for the key %s is called %s', (key, expected) => {
  expect(keyChainKey(key)).toBe(expected)
})
