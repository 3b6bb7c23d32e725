module.exports = {
  preset: 'jest-expo/ios',
  resolver: 'react-native-worklets/jest/resolver.js',
  setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/test/setup.ts'],
  // In a fresh clone the first test of a file waits until all its modules are translated.
  testTimeout: 20_000,
  testPathIgnorePatterns: ['/node_modules/', '<rootDir>/e2e/', '<rootDir>/dist/'],
  modulePathIgnorePatterns: ['<rootDir>/dist/'],
  moduleNameMapper: {
    // Jest reads no ES modules. Which outline an icon has matters to no test.
    '^lucide/dist/esm/icons/': '<rootDir>/test/iconOutline.js',
    // The map's grouping has another build.
    '^supercluster$': '<rootDir>/node_modules/supercluster/dist/supercluster.js',
    // A device service's stand-in where it has one, else the service itself.
    '^@app/device/([a-z0-9-]+)$': ['<rootDir>/platform/device/$1/dev', '<rootDir>/platform/device/$1/index'],
  },
}
