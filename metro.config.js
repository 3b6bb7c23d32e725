const { join } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')
const { clientFolder, clientName } = require('./app/build/client')
const { advice, unreachableServers } = require('./app/build/servers')
const { makePage } = require('./app/page/makePage')

makePage()
const unreachable = process.env.EXPO_PUBLIC_DEV ? [] : unreachableServers()
if (unreachable.length) {
  const message = `This build asks ${unreachable.join(' and ')}.\n${advice}`
  // Xcode and Gradle make a release with these words, and a warning would be lost in what they write.
  if (/ export:embed .*--dev false/.test(process.argv.join(' '))) throw new Error(message)
  console.warn(message)
}

const config = getDefaultConfig(__dirname)

// Metro's cache does not see these values, yet they decide what a bundle holds.
const buildValues = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort()
config.cacheVersion = JSON.stringify([clientName, buildValues])

config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
})

/** Shows every component to developers: in a client's bundle its parts would weigh on the first load. */
const isForDevelopment = name => name === './ComponentPage' && !process.env.EXPO_PUBLIC_DEV

/** The index files of packages name these, and no screen uses them: browsers would load them before the first one. */
const unusedInBrowsers = [
  'react-native-web/dist/vendor/react-native/Animated/AnimatedMock.js',
  'react-native-web/dist/vendor/react-native/Animated/components/AnimatedSectionList.js',
  '@react-navigation/native/lib/module/createStandardNavigationFactories.js',
  '@react-navigation/native/lib/module/createStaticNavigation.js',
  '@react-navigation/native/lib/module/Link.js',
  '@tanstack/query-core/build/modern/hydration.js',
  '@tanstack/query-core/build/modern/mutationObserver.js',
  '@tanstack/query-core/build/modern/queriesObserver.js',
  '@tanstack/query-core/build/modern/streamedQuery.js',
  '@tanstack/react-query/build/modern/HydrationBoundary.js',
  '@tanstack/react-query/build/modern/useMutation.js',
  '@tanstack/react-query/build/modern/useMutationState.js',
  '@tanstack/react-query/build/modern/useQueries.js',
].map(file => join(__dirname, 'node_modules', file))

// A bundle holds one client only.
config.resolver.resolveRequest = (context, name, platform) => {
  if (isForDevelopment(name)) return { type: 'empty' }
  const found = context.resolveRequest(context, name.replace(/^@client(?=\/)/, clientFolder), platform)
  return platform === 'web' && unusedInBrowsers.includes(found.filePath) ? { type: 'empty' } : found
}

module.exports = config
