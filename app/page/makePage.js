/** Creates the files that browsers load besides the bundle: the page in the client's colours, its icon, fonts and `public/`. */
const { createHash } = require('node:crypto')
const { copyFileSync, cpSync, existsSync, mkdirSync, readFileSync, readdirSync, rmSync, writeFileSync } = require('node:fs')
const { join } = require('node:path')
const { client, clientFolder, clientName, fontFaces } = require('../build/client')

const root = join(__dirname, '../..')
/**
 * The app's path on its web server, such as "/treue". `npm run build:web` sets it. All addresses in the page begin with it, because
 * many servers also send the page for addresses that don't exist.
 */
const basePath = process.env.APP_BASE_PATH ?? ''
const isRelease = process.env.NODE_ENV === 'production'
/** Relative to the project's root. Releases have a folder of their own, so that a build doesn't change the page of `npm start`. */
const pageFolder = `.expo/page/${isRelease ? 'release' : 'development'}/${clientName}${basePath.replaceAll('/', '-')}`

const latin =
  'U+0000-00FF,U+0131,U+0152-0153,U+02BB-02BC,U+02C6,U+02DA,U+02DC,U+0304,U+0308,U+0329,U+2000-206F,U+20AC,U+2122,U+2191,U+2193,U+2212,U+2215,U+FEFF,U+FFFD'
const furtherLatin =
  'U+0100-02BA,U+02BD-02C5,U+02C7-02CC,U+02CE-02D7,U+02DD-02FF,U+0304,U+0308,U+0329,U+1D00-1DBF,U+1E00-1E9F,U+1EF2-1EFF,U+2020,U+20A0-20AB,U+20AD-20C0,U+2113,U+2C60-2C7F,U+A720-A7FF'

/**
 * Returns the font files that browsers load: the compressed ones, if there are any. Rare letters may be in a second file, "-ext".
 */
function filesOf({ file }) {
  const packed = file.replace('.ttf', '.woff2')
  const rare = file.replace('.ttf', '-ext.woff2')
  const has = name => existsSync(join(clientFolder, 'fonts', name))
  if (!has(packed)) return [{ name: file }]
  return has(rare)
    ? [
        { name: packed, range: latin },
        { name: rare, range: furtherLatin },
      ]
    : [{ name: packed }]
}

const ruleFor = ({ family, weight, style }, { name, range }) =>
  `@font-face { font-family: '${family}'; font-weight: ${weight}; font-style: ${style}; font-display: swap; ` +
  `src: url('${basePath}/fonts/${name}')${range ? `; unicode-range: ${range}` : ''} }`

const hashOf = script => `'sha256-${createHash('sha256').update(script).digest('base64')}'`

/**
 * If the client wants it, adds a policy with which browsers only run scripts from the app's address, and those in the page itself,
 * which the policy names by their hashes.
 */
function withPolicy(page) {
  // The development server's scripts need `eval`.
  if (!isRelease || !process.env.OWN_SCRIPTS_ONLY) return page
  const hashes = [...page.matchAll(/<script>(.*?)<\/script>/gs)].map(([, script]) => hashOf(script))
  const policy = ["script-src 'self' 'wasm-unsafe-eval'", ...hashes].join(' ')
  return page.replace('<title>', `<meta http-equiv="Content-Security-Policy" content="${policy}" />\n    <title>`)
}

function makePage() {
  const folder = join(root, pageFolder)
  const drawnName = join(clientFolder, 'pictures/name.svg')
  const values = {
    basePath,
    // The icon's name on the home screen. Otherwise, iPhones suggest the title of the open screen.
    name: client.name.replaceAll('&', '&amp;').replaceAll('"', '&quot;'),
    ground: client.colours.page,
    drawnName: existsSync(drawnName) ? readFileSync(drawnName, 'utf8').trim() : '',
    fonts: fontFaces.flatMap(face => filesOf(face).map(file => ruleFor(face, file))).join('\n      '),
  }
  const page = readFileSync(join(__dirname, 'index.html'), 'utf8').replace(/\{\{(\w+)\}\}/g, (_, name) => values[name])

  mkdirSync(join(folder, 'fonts'), { recursive: true })
  cpSync(join(root, 'public'), folder, { recursive: true })
  writeFileSync(join(folder, 'index.html'), withPolicy(page))
  for (const icon of ['icon.svg', 'icon.png']) copyFileSync(join(clientFolder, 'pictures', icon), join(folder, icon))
  const licences = readdirSync(join(clientFolder, 'fonts')).filter(name => name.endsWith('.txt'))
  const served = [...licences, ...fontFaces.flatMap(filesOf).map(({ name }) => name)]
  for (const name of readdirSync(join(folder, 'fonts'))) if (!served.includes(name)) rmSync(join(folder, 'fonts', name))
  for (const name of served) copyFileSync(join(clientFolder, 'fonts', name), join(folder, 'fonts', name))
}

module.exports = { basePath, makePage, pageFolder }
