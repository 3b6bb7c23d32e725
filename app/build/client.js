/** Finds the client to build. The variable CLIENT contains the name of its folder in `clients/`. */
const { existsSync, readdirSync } = require('node:fs')
const { join } = require('node:path')

const root = join(__dirname, '../..')
// Needed for Xcode and Android Studio, which don't pass on the terminal's variables.
if (existsSync(join(root, '.env'))) process.loadEnvFile(join(root, '.env'))

const name = process.env.CLIENT || 'dorva'
const clientFolder = join(root, 'clients', name)
if (!existsSync(join(clientFolder, 'client.json'))) {
  const folders = readdirSync(join(root, 'clients'), { withFileTypes: true }).filter(entry => entry.isDirectory())
  console.error(`There is no clients/${name}/client.json. CLIENT may be ${folders.map(entry => entry.name).join(', ')}.`)
  process.exit(1)
}
const client = require(join(clientFolder, 'client.json'))

/** The client's fonts, described by their file names: `Lato-BoldItalic.ttf` is the bold italic face of "Lato". */
const fontFaces = readdirSync(join(clientFolder, 'fonts'))
  .map(file => /^(\w+)-(Regular|Bold|Italic|BoldItalic)\.ttf$/.exec(file))
  .filter(Boolean)
  .map(([file, family, face]) => ({
    file,
    family,
    weight: face.startsWith('Bold') ? 700 : 400,
    style: face.endsWith('Italic') ? 'italic' : 'normal',
  }))

module.exports = { client, clientFolder, clientName: name, fontFaces }
