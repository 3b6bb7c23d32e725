const { getDefaultConfig } = require('expo/metro-config')
const { clientFolder } = require('./app/build/client')
const { advice, unreachableServers } = require('./app/build/servers')
const { makePage } = require('./app/page/makePage')

makePage()
const unreachable = process.env.EXPO_PUBLIC_DEV ? [] : unreachableServers()
if (unreachable.length) console.warn(`This build asks ${unreachable.join(' and ')}.\n${advice}`)

const config = getDefaultConfig(__dirname)

// Metro's cache does not see these values, yet they decide what a bundle holds.
const buildValues = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort()
config.cacheVersion = JSON.stringify([clientFolder, buildValues])

config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
})

/** Shows every component to developers: in a client's bundle its parts would weigh on the first load. */
const isForDevelopment = name => name === './ComponentPage' && !process.env.EXPO_PUBLIC_DEV

// A bundle holds one client only.
config.resolver.resolveRequest = (context, name, platform) =>
  isForDevelopment(name)
    ? { type: 'empty' }
    : context.resolveRequest(context, name.replace(/^@client(?=\/)/, clientFolder), platform)

module.exports = config
