// The app's own settings. Worklets, which need a second engine, take their browser's form.
const { existsSync } = require('node:fs')
const config = require('../../metro.config')

const resolve = config.resolver.resolveRequest
config.resolver.resolveRequest = (context, name, platform) => {
  const found = resolve(context, name, platform)
  if (!/node_modules.react-native-worklets.+\.native\.[jt]sx?$/.test(found.filePath ?? '')) return found
  const other = found.filePath.replace('.native.', '.')
  return existsSync(other) ? { ...found, filePath: other } : found
}
config.cacheVersion += 'phone'

module.exports = config
