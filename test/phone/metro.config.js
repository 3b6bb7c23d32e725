// The app's own configuration, but Reanimated and its worklets use their form for tests, because the real one needs a second
// engine.
const { dirname } = require('node:path')
const resolveForTests = require('react-native-reanimated/jest/resolver')
const config = require('../../metro.config')

/**
 * Returns whether Reanimated's resolver replaces a file by its version for tests. In that case it passes an empty list of
 * extensions.
 */
const isForTests = (name, importer) =>
  resolveForTests(name, {
    basedir: dirname(importer),
    extensions: ['.native.js'],
    defaultResolver: (_, { extensions }) => !extensions.length,
  })

const resolve = config.resolver.resolveRequest
config.resolver.resolveRequest = (context, name, platform) => {
  if (isForTests(name, context.originModulePath)) return resolve({ ...context, preferNativePlatform: false }, name, null)
  // Gesture handler's connection to the second JavaScript engine is replaced by the version for browsers, which does nothing.
  return resolve(context, name, name === './installUIRuntimeBindings' ? 'web' : platform)
}
config.cacheVersion += 'phone'

module.exports = config
