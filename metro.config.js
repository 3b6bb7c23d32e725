const { join } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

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

config.transformer.asyncRequireModulePath = join(__dirname, 'app/start/loadCode.js')

/**
 * What several screens share is a file of its own, which Expo's page loads with the app. Here the page only names it,
 * and the first of those screens loads it: the start stays as light with a hundred screens as with ten.
 */
const serialize = config.serializer.customSerializer
config.serializer.customSerializer = async (...graph) => {
  const bundle = await serialize(...graph)
  const shared = bundle.artifacts?.find(({ type, filename }) => type === 'js' && filename.includes('/__common-'))
  if (shared) {
    shared.metadata.isAsync = true
    const source = `<meta id="shared-code" content="/${shared.filename}" />`
    bundle.artifacts.push({ type: 'css-external', filename: 'shared-code', originFilename: '', metadata: {}, source })
  }
  return bundle
}

module.exports = config
