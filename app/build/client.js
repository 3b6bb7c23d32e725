/** Finds the client to build. The variable CLIENT contains the name of its folder in `clients/`. */
const { existsSync, readdirSync, readFileSync } = require('node:fs')
const { join } = require('node:path')
const { parseEnv } = require('node:util')

/** Reads the folder's `.env` file. */
function readVariables(folder) {
  const file = join(folder, '.env')
  return existsSync(file) ? parseEnv(readFileSync(file, 'utf8')) : {}
}

const root = join(__dirname, '../..')
const projectVariables = readVariables(root)
// Variables given to this command win over both `.env` files. The project's own don't count: Expo's commands have already added them.
const given = Object.fromEntries(Object.entries(process.env).filter(([name, value]) => value !== projectVariables[name]))
// `process.loadEnvFile` wouldn't work in releases for phones, because Expo replaces `process.env` there. Xcode and Android Studio
// need this file, because they don't pass on the terminal's variables.
Object.assign(process.env, projectVariables, given)

const name = process.env.CLIENT || 'dorva'
const clientFolder = join(root, 'clients', name)
if (!existsSync(join(clientFolder, 'client.json'))) {
  const folders = readdirSync(join(root, 'clients'), { withFileTypes: true }).filter(entry => entry.isDirectory())
  console.error(`There is no clients/${name}/client.json. CLIENT may be ${folders.map(entry => entry.name).join(', ')}.`)
  process.exit(1)
}
const client = require(join(clientFolder, 'client.json'))
// The client's keys, such as the one for maps. They replace those in the project's file, which may be another client's.
Object.assign(process.env, readVariables(clientFolder), given)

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
