// The app's own settings. Worklets, which need a second engine, take their form without one, as under Jest.
const config = require('../../metro.config')

const resolve = config.resolver.resolveRequest
config.resolver.resolveRequest = (context, name, platform) =>
  /node_modules.react-native-worklets/.test(context.originModulePath)
    ? resolve({ ...context, preferNativePlatform: false }, name, null)
    : resolve(context, name, platform)
config.cacheVersion += 'phone'

module.exports = config
