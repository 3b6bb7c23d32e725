// The app's configuration, but with the test versions of Reanimated and its worklets. The real ones run code in a second
// JavaScript engine, which the fake phone lacks.
const { dirname } = require('node:path')
const resolveForTests = require('react-native-reanimated/jest/resolver')
const config = require('../../metro.config')

/** Returns whether tests use a file's browser version. Reanimated's resolver then removes the extension `.native.js`. */
const hasTestVersion = (name, importer) =>
  resolveForTests(name, {
    basedir: dirname(importer),
    extensions: ['.native.js'],
    defaultResolver: (_, { extensions }) => !extensions.length,
  })

const resolve = config.resolver.resolveRequest
config.resolver.resolveRequest = (context, name, platform) => {
  if (hasTestVersion(name, context.originModulePath)) return resolve({ ...context, preferNativePlatform: false }, name, null)
  // Uses the browser version of one module, because the phone version needs an engine that the fake phone lacks.
  return resolve(context, name, name === './installUIRuntimeBindings' ? 'web' : platform)
}
config.cacheVersion += 'phone'

module.exports = config
