// The app's own settings. Reanimated and its worklets, which need a second engine, take their form without one, as under Jest.
const { dirname } = require('node:path')
const resolveForTests = require('react-native-reanimated/jest/resolver')
const config = require('../../metro.config')

/** Whether tests get the file of no platform: the resolver then drops the endings of phones. */
const isForTests = (name, importer) =>
  resolveForTests(name, {
    basedir: dirname(importer),
    extensions: ['.native.js'],
    defaultResolver: (_, { extensions }) => !extensions.length,
  })

const resolve = config.resolver.resolveRequest
config.resolver.resolveRequest = (context, name, platform) => {
  if (isForTests(name, context.originModulePath)) return resolve({ ...context, preferNativePlatform: false }, name, null)
  // Gesture handler's link to the second engine: browsers have none either.
  return resolve(context, name, name === './installUIRuntimeBindings' ? 'web' : platform)
}
config.cacheVersion += 'phone'

module.exports = config
