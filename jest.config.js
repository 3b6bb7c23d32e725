const preset = require('jest-expo/ios/jest-preset')

// The tests expect the sample client's values, whichever client is chosen.
process.env.CLIENT = 'dorva'
// Keeps Expo from replacing the `fetch` that tests install.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1'

const uncompiled = ['@?react-native', '@?expo', '@react-navigation']
/** Packages that only contain ES modules. Babel has to compile them for Jest. */
const esModules = ['character-entities', 'kdbush', 'lucide', 'react-redux', 'stringify-entities', 'supercluster']

module.exports = {
  preset: 'jest-expo/ios',
  resolver: 'react-native-reanimated/jest/resolver.js',
  setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/test/setup.ts'],
  // Long, because the first test in a fresh clone waits until Babel has compiled all modules.
  testTimeout: 60_000,
  // Gives workers more time to end. Otherwise, Jest reports a memory leak.
  workerGracefulExitTimeout: 10_000,
  testPathIgnorePatterns: ['/node_modules/', '<rootDir>/e2e/', '<rootDir>/dist/'],
  modulePathIgnorePatterns: ['<rootDir>/dist/'],
  moduleFileExtensions: [...preset.moduleFileExtensions, 'mjs'],
  transform: { '\\.mjs$': preset.transform['\\.[jt]sx?$'] },
  transformIgnorePatterns: [`/node_modules/(?!(${[...uncompiled, ...esModules].join('|')}))`],
  // Replaces a device service with its fake, `dev`. Services without a fake are used as they are.
  moduleNameMapper: {
    '^@app/device/([a-z0-9-]+)$': ['<rootDir>/platform/device/$1/dev', '<rootDir>/platform/device/$1/index'],
    '^@client/(.*)$': '<rootDir>/clients/dorva/$1',
  },
}
