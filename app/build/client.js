/** Whose app is built, for everything that runs in Node: a folder of `clients/`, named by CLIENT. */
const { existsSync, readdirSync } = require('node:fs')
const { join } = require('node:path')

const root = join(__dirname, '../..')
// Xcode and Android Studio bundle by themselves, without the terminal's variables.
if (existsSync(join(root, '.env'))) process.loadEnvFile(join(root, '.env'))

const name = process.env.CLIENT || 'dorva'
const clientFolder = join(root, 'clients', name)
if (!existsSync(join(clientFolder, 'client.json'))) {
  const names = readdirSync(join(root, 'clients'), { withFileTypes: true }).flatMap(entry =>
    entry.isDirectory() ? entry.name : [],
  )
  throw new Error(`CLIENT=${name}: there is no clients/${name}/client.json. There are: ${names.join(', ')}`)
}

module.exports = { clientFolder, client: require(join(clientFolder, 'client.json')) }
