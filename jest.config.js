module.exports = {
  preset: 'jest-expo/ios',
  resolver: 'react-native-worklets/jest/resolver.js',
  setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/test/setup.ts'],
  testPathIgnorePatterns: ['/node_modules/', '<rootDir>/e2e/', '<rootDir>/dist/'],
  modulePathIgnorePatterns: ['<rootDir>/dist/'],
  moduleNameMapper: {
    // A device service's stand-in where it has one, else the service itself.
    '^@app/device/([a-z0-9-]+)$': ['<rootDir>/platform/device/$1/dev', '<rootDir>/platform/device/$1/index'],
  },
}
