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

/** Large packages of which others need next to nothing, and what browsers get instead: the first screen waits for every byte. */
const lightVersions = [
  { name: '../createLucideIcon.mjs', importedBy: 'lucide-react-native/', file: 'app/build/light/createIcon.ts' },
  { name: '../../modules/useElementLayout', importedBy: 'react-native-web/', file: 'app/build/light/elementLayout.ts' },
  { name: '../../modules/useResponderEvents', importedBy: 'react-native-web/', file: 'app/build/light/responderEvents.ts' },
  { name: '@babel/runtime/helpers/objectSpread2', importedBy: 'react-native-web/', file: 'app/build/light/objectSpread.ts' },
  { name: '../createElement', importedBy: 'react-native-web/dist/exports/Text/', file: 'app/build/light/textElement.ts' },
]

const lightVersion = (name, importedBy) =>
  lightVersions.find(light => light.name === name && importedBy.includes(`node_modules/${light.importedBy}`))?.file

/** In the browser `Animated` brings the lists with sections, which no screen draws. */
const isUnused = (name, platform) => platform === 'web' && name === './components/AnimatedSectionList'

/** Shows every component to developers: in a client's bundle its parts would weigh on the first load. */
const isForDevelopment = name => name === './ComponentPage' && !process.env.EXPO_PUBLIC_DEV

config.resolver.resolveRequest = (context, name, platform) => {
  if (isForDevelopment(name) || isUnused(name, platform)) return { type: 'empty' }
  const light = platform === 'web' && lightVersion(name, context.originModulePath)
  return light ? { type: 'sourceFile', filePath: join(__dirname, light) } : context.resolveRequest(context, name, platform)
}

lightenStart(config)

module.exports = config
