const { join } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

/** Creates the Metro configuration for a small project in this folder. Packages and bundling are the same as in the app. */
module.exports = folder => {
  const root = join(__dirname, '..')
  const { transformer, resolver } = require('../metro.config')
  const config = getDefaultConfig(folder)
  config.watchFolders = [root]
  config.transformer.getTransformOptions = transformer.getTransformOptions
  config.resolver.resolveRequest = resolver.resolveRequest
  return config
}
