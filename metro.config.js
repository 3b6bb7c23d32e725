const { join } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')
const lightenStart = require('./app/build/startFiles')

const config = getDefaultConfig(__dirname)

// Metro's cache does not see these values, yet they decide what a bundle holds.
const buildValues = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort()
config.cacheVersion = JSON.stringify(buildValues)

config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
})

/** Large packages of which one other package needs next to nothing: the first screen waits for every byte. */
function lightVersion(name, importedBy, platform) {
  if (name === 'react-native-svg' && platform === 'web' && importedBy.includes('lucide-react-native'))
    return 'platform/kit/icons/svg.ts'
  return undefined
}

/** Shows every component to developers: in a client's bundle its parts would weigh on the first load. */
const isForDevelopment = name => name === './ComponentPage' && !process.env.EXPO_PUBLIC_DEV

config.resolver.resolveRequest = (context, name, platform) => {
  if (isForDevelopment(name)) return { type: 'empty' }
  const light = lightVersion(name, context.originModulePath, platform)
  return light ? { type: 'sourceFile', filePath: join(__dirname, light) } : context.resolveRequest(context, name, platform)
}

lightenStart(config)

module.exports = config
