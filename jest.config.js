module.exports = {
  preset: 'jest-expo/ios',
  resolver: 'react-native-worklets/jest/resolver.js',
  setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/test/setup.ts'],
  // In a fresh clone the first test of a file waits until all its modules are translated.
  testTimeout: 20_000,
  testPathIgnorePatterns: ['/node_modules/', '<rootDir>/e2e/', '<rootDir>/dist/'],
  modulePathIgnorePatterns: ['<rootDir>/dist/'],
  moduleNameMapper: {
    // The icon library's other build: Jest reads no ES modules.
    '^lucide-react-native/icons/(.*)$': '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
    // The same for the map's grouping.
    '^supercluster$': '<rootDir>/node_modules/supercluster/dist/supercluster.js',
    // A device service's stand-in where it has one, else the service itself.
    '^@app/device/([a-z0-9-]+)$': ['<rootDir>/platform/device/$1/dev', '<rootDir>/platform/device/$1/index'],
  },
}
