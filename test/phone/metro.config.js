// The app's configuration, but with the test versions of Reanimated and its worklets, because the real ones need a second
// JavaScript engine.
const { dirname } = require('node:path')
const resolveForTests = require('react-native-reanimated/jest/resolver')
const config = require('../../metro.config')

/**
 * Returns whether Reanimated has a special version of a file for tests. In that case, Reanimated's resolver calls
 * `defaultResolver` with an empty list of extensions.
 */
const hasTestVersion = (name, importer) =>
  resolveForTests(name, {
    basedir: dirname(importer),
    extensions: ['.native.js'],
    defaultResolver: (_, { extensions }) => !extensions.length,
  })

const resolve = config.resolver.resolveRequest
config.resolver.resolveRequest = (context, name, platform) => {
  if (hasTestVersion(name, context.originModulePath)) return resolve({ ...context, preferNativePlatform: false }, name, null)
  // Gesture handler's connection to the second JavaScript engine is replaced by the version for browsers, which does nothing.
  return resolve(context, name, name === './installUIRuntimeBindings' ? 'web' : platform)
}
config.cacheVersion += 'phone'

module.exports = config
