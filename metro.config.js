const { join } = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')
const { client, clientFolder, clientName } = require('./app/build/client')
const { otherClientFault, phoneFaults } = require('./app/build/releaseFaults')
const { makePage } = require('./app/page/makePage')
const version = require('./platform/settings/build/version.json')

makePage()
const command = process.argv.join(' ')
const isRelease = / export:embed .*--dev false/.test(command)
const platform = command.includes('--platform android') ? 'android' : 'ios'
const faults = [...phoneFaults[platform], isRelease && otherClientFault(platform)].filter(Boolean)
if (faults.length && !process.env.EXPO_PUBLIC_DEV) {
  // Stops releases with an error, because nobody would notice a warning in the output of Xcode or Gradle.
  if (isRelease) throw new Error(faults.join('\n'))
  console.warn(faults.join('\n'))
}

const config = getDefaultConfig(__dirname)

// Metro's cache doesn't notice when these values change, although the bundle depends on them. With an old version, browsers would
// ask customers for an update that they already have.
const buildValues = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort()
config.cacheVersion = JSON.stringify([clientName, client.name, version, buildValues])

config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
})

/** Only developers need the page that shows all components. Without it, the app loads faster. */
const isForDevelopment = name => name === './ComponentPage' && !process.env.EXPO_PUBLIC_DEV

/** Files that packages import, but no screen uses. Leaving them out makes the app start faster in browsers. */
const unusedInBrowsers = [
  'react-native-web/dist/vendor/react-native/Animated/AnimatedMock.js',
  'react-native-web/dist/vendor/react-native/Animated/components/AnimatedSectionList.js',
  '@react-navigation/native/lib/module/createStandardNavigationFactories.js',
  '@react-navigation/native/lib/module/createStaticNavigation.js',
  '@react-navigation/native/lib/module/Link.js',
  '@tanstack/query-core/build/modern/hydration.js',
  '@tanstack/query-core/build/modern/streamedQuery.js',
  '@tanstack/react-query/build/modern/HydrationBoundary.js',
].map(file => join(__dirname, 'node_modules', file))

// Resolves "@client/" to the chosen client's folder, so that a bundle contains only that client.
config.resolver.resolveRequest = (context, name, platform) => {
  if (isForDevelopment(name)) return { type: 'empty' }
  const found = context.resolveRequest(context, name.replace(/^@client(?=\/)/, clientFolder), platform)
  return platform === 'web' && unusedInBrowsers.includes(found.filePath) ? { type: 'empty' } : found
}

module.exports = config
