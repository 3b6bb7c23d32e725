import { keyChainKey } from './keyChainKey'

test.each([
  ["colons become dots in the keychain's keys", 'app-12:tarvik.auth.session', 'app-12.tarvik.auth.session'],
  ["letters and hyphens stay in the keychain's keys", 'device-user', 'device-user'],
  ["spaces, slashes and umlauts become dots in the keychain's keys", 'a b/ü_1', 'a.b.._1'],
])('%s', (_, key, expected) => {
  expect(keyChainKey(key)).toBe(expected)
})
