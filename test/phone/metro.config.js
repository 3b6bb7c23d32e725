// The app's own configuration, but Reanimated and its worklets use their form for tests, because the real one needs a second
// engine.
const { dirname } = require('node:path')
const resolveForTests = require('react-native-reanimated/jest/resolver')
const config = require('../../metro.config')

/** Returns whether Reanimated's resolver chooses a file for tests: it then removes the file extensions of phones. */
const isForTests = (name, importer) =>
  resolveForTests(name, {
    basedir: dirname(importer),
    extensions: ['.native.js'],
    defaultResolver: (_, { extensions }) => !extensions.length,
  })

const resolve = config.resolver.resolveRequest
config.resolver.resolveRequest = (context, name, platform) => {
  if (isForTests(name, context.originModulePath)) return resolve({ ...context, preferNativePlatform: false }, name, null)
  // Gesture handler's link to the second engine is replaced by the browsers' version, which does nothing.
  return resolve(context, name, name === './installUIRuntimeBindings' ? 'web' : platform)
}
config.cacheVersion += 'phone'

module.exports = config
