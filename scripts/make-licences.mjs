// npm run licences: lists the packages in the app with their licences. Run this after packages have changed.
import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { root } from './install.mjs'
import { run } from './steps.mjs'

const readJson = file => JSON.parse(readFileSync(file, 'utf8'))

/** Returns the folders of all packages whose code is in a platform's bundle. */
async function packagesInBundle(platform) {
  const folder = mkdtempSync(join(tmpdir(), 'licences-'))
  const args = ['export', '--platform', platform, '--source-maps', '--output-dir', folder]
  const { ok, output } = await run('expo/bin/cli', args, { env: { CI: '1', EXPO_OFFLINE: '1' } })
  if (!ok) throw new Error(output)
  const maps = readdirSync(folder, { recursive: true }).filter(file => file.endsWith('.map'))
  const sources = maps.flatMap(file => readJson(join(folder, file)).sources)
  rmSync(folder, { recursive: true })
  return sources.flatMap(source => source?.match(/node_modules\/(?:.*node_modules\/)?(?:@[^/]+\/)?[^/]+(?=\/)/)?.[0] ?? [])
}

const readText = file => readFileSync(join(root, file), 'utf8').trim()

const apacheLicence = 'node_modules/typescript/LICENSE'

/** The licence texts of packages that have no file with it. Other packages of the same authors have the same text. */
const missingTexts = [
  [/^(@react-native\/.*|metro-runtime|deprecated-react-native-prop-types)$/, 'node_modules/react-native/LICENSE'],
  [/^@jsamr\//, 'node_modules/@native-html/render/LICENSE'],
  [/^lottie-react-native$/, apacheLicence],
]

/** Reads a package's name, version and licence. */
function readPackage(folder) {
  const { name, version, license } = readJson(join(root, folder, 'package.json'))
  const isLicence = entry => /^(mit-)?(licen[cs]e|copying)(-mit)?(\.(md|txt))?$/i.test(entry)
  const own = readdirSync(join(root, folder)).find(isLicence)
  const file = own ? join(folder, own) : missingTexts.find(([names]) => names.test(name))?.[1]
  return { name, version, license: license?.type ?? license ?? '', text: file ? readText(file) : '' }
}

/** Parts of the app that aren't packages. */
const others = [
  // `zxing_reader.wasm` is made from it.
  { name: 'ZXing-C++', license: 'Apache-2.0', text: readText(apacheLicence) },
  { name: 'Lato', license: 'OFL-1.1', text: readText('clients/dorva/fonts/Lato-LICENSE.txt') },
  { name: 'Open Sans', license: 'OFL-1.1', text: readText('clients/dorva/fonts/OpenSans-LICENSE.txt') },
  {
    name: 'Country names',
    license: 'ODbL-1.0',
    text: 'The names are from https://github.com/mledoze/countries, which is available under the Open Database License: https://opendatacommons.org/licenses/odbl/1.0/',
  },
].map(each => ({ ...each, version: '' }))

const used = []
for (const platform of ['ios', 'android', 'web']) used.push(...(await packagesInBundle(platform)))
// Phone apps also contain the native code of dependencies that the bundle doesn't use.
const direct = Object.keys(readJson(join(root, 'package.json')).dependencies).map(name => `node_modules/${name}`)
// `public/` contains copies of these packages, so their licences are needed.
const copied = ['node_modules/barcode-detector', 'node_modules/zxing-wasm']
const folders = [...new Set([...used, ...direct, ...copied])].filter(folder => existsSync(join(root, folder, 'package.json')))

const packages = new Map([...folders.map(readPackage), ...others].map(found => [`${found.name} ${found.version}`, found]))
const sorted = [...packages.values()].filter(({ name }) => name).sort((a, b) => (a.name < b.name ? -1 : 1))
// Many packages have exactly the same text, so each text is stored once.
const texts = [...new Set(sorted.map(({ text }) => text))]
const rows = sorted.map(({ name, version, license, text }) => ({ name, version, license, text: texts.indexOf(text) }))

writeFileSync(
  join(root, 'extensions/tarvik.license/app/packages.json'),
  `${JSON.stringify({ texts, packages: rows }, null, 2)}\n`,
)
console.log(`${rows.length} packages, ${texts.length} texts`)
