const { join } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

/** Metro's configuration for a small project in this folder: the packages and the bundling are the app's own. */
module.exports = folder => {
  const root = join(__dirname, '..')
  const { transformer, resolver } = require('../metro.config')
  const config = getDefaultConfig(folder)
  config.watchFolders = [root]
  config.transformer.getTransformOptions = transformer.getTransformOptions
  config.resolver.resolveRequest = resolver.resolveRequest
  return config
}
