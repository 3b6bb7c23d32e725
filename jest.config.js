const preset = require('jest-expo/ios/jest-preset')

// The tests know the sample client's values, whatever client is chosen.
process.env.CLIENT = 'dorva'
// Expo's own `fetch` would lie over the one that tests bring.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1'

const translated = ['@?react-native', '@?expo', '@react-navigation']
/** Jest reads no ES modules: these packages have nothing else. */
const esModules = ['character-entities', 'kdbush', 'lucide', 'react-redux', 'stringify-entities', 'supercluster']

module.exports = {
  preset: 'jest-expo/ios',
  resolver: 'react-native-reanimated/jest/resolver.js',
  setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/test/setup.ts'],
  // In a fresh clone the first test of a file waits until all its modules are translated.
  testTimeout: 20_000,
  // Workers need longer than half a second to free their memory. Jest would report that as a leak.
  workerGracefulExitTimeout: 10_000,
  testPathIgnorePatterns: ['/node_modules/', '<rootDir>/e2e/', '<rootDir>/dist/'],
  modulePathIgnorePatterns: ['<rootDir>/dist/'],
  moduleFileExtensions: [...preset.moduleFileExtensions, 'mjs'],
  transform: { '\\.mjs$': preset.transform['\\.[jt]sx?$'] },
  transformIgnorePatterns: [`/node_modules/(?!(${[...translated, ...esModules].join('|')}))`],
  // A device service's stand-in where it has one, else the service itself.
  moduleNameMapper: {
    '^@app/device/([a-z0-9-]+)$': ['<rootDir>/platform/device/$1/dev', '<rootDir>/platform/device/$1/index'],
    '^@client/(.*)$': '<rootDir>/clients/dorva/$1',
  },
}
