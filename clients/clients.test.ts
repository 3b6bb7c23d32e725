import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { createApp } from '@app/framework/extensions/app'
import type { Client, makeDocument } from '@app/shell/configuration/makeDocument'
import { findFaults } from 'brivola.application/app/configuration/findFaults'
import { parse } from 'opentype.js'
import { extensionRegistry } from '../extensions'

type Texts = { [name: string]: string | Texts }

interface Folder {
  name: string
  client: Client
  configuration: ReturnType<typeof makeDocument>
  texts: Record<string, Texts>
  permissions: Record<string, Record<string, string>>
}

const load = (name: string, file: string) => require(join(__dirname, name, file))

const folders = readdirSync(__dirname, { withFileTypes: true })
  .filter(entry => entry.isDirectory())
  .map(({ name }): Folder => {
    const { configuration } = load(name, 'document')
    const { clientTranslations } = load(name, 'texts')
    const [client, permissions] = [load(name, 'client.json'), load(name, 'permissions.json')]
    return { name, client, configuration, texts: clientTranslations, permissions }
  })

const screens = createApp(extensionRegistry, {}).getScreens()

function idFaults({ name, client }: Folder) {
  const { clientId, clientSlug, appId } = client.build
  const others = folders.filter(folder => folder.name !== name).map(folder => folder.client)
  const taken = (value: string, read: (other: Client) => string, key: string) =>
    others.filter(other => read(other) === value).map(other => `client.json: "${key}" is the one of ${other.build.clientSlug}.`)
  return [
    ...(clientSlug === name ? [] : [`client.json: "clientSlug" is not the folder's name, "${name}".`]),
    ...(/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/.test(clientId) ? [] : [`client.json: "clientId" is no UUID.`]),
    ...taken(clientId, other => other.build.clientId, 'clientId'),
    ...taken(appId, other => other.build.appId, 'appId'),
    ...taken(client.storeId, other => other.storeId, 'storeId'),
    // Android's projects take no other form.
    ...Object.entries(client.colours).flatMap(([key, colour]) =>
      /^#[\da-f]{6}$/i.test(colour) ? [] : [`client.json: the colour "${key}" has another form than "#eeead1".`],
    ),
  ]
}

const permissionFaults = ({ client, permissions }: Folder) =>
  client.languages.flatMap(language =>
    Object.keys(load('dorva', 'permissions.json').en)
      .filter(key => !permissions[language]?.[key])
      .map(key => `permissions.json: the text "${key}" is missing in the language "${language}".`),
  )

/** Width and height stand at the beginning of a PNG. */
function sizeOf(file: string) {
  if (!existsSync(file)) return 'missing'
  const bytes = readFileSync(file)
  return `${bytes.readUInt32BE(16)} × ${bytes.readUInt32BE(20)}`
}

const sizes = {
  'icon.png': '1024 × 1024',
  'icon-foreground.png': '1024 × 1024',
  'splash.png': '1024 × 1024',
  'notification.png': '96 × 96',
  'header.png': '3200 × 160',
  'card-login.png': '480 × 160',
}

const pictureFaults = ({ name }: Folder) => [
  ...Object.entries(sizes)
    .map(([file, size]) => [file, size, sizeOf(join(__dirname, name, 'pictures', file))])
    .flatMap(([file, size, found]) => (found === size ? [] : [`pictures/${file} is ${found}; it has to be ${size}.`])),
  ...(existsSync(join(__dirname, name, 'pictures/icon.svg')) ? [] : ['pictures/icon.svg is missing: browsers show it.']),
]

/** Phones find a font by its file's name or by the family inside the file. */
function fontFaults({ name, configuration }: Folder) {
  const own = configuration.included.filter(({ type, attributes }) => type === 'brivola.core.fonts' && !attributes.default)
  return own.flatMap(({ attributes: { name: family } }) =>
    ['Regular', 'Bold', 'Italic', 'BoldItalic'].flatMap(face => {
      const file = `fonts/${family}-${face}.ttf`
      const path = join(__dirname, name, file)
      if (!existsSync(path)) return [`${file} is missing. A font without italics needs a copy of its upright file.`]
      const { buffer, byteOffset, byteLength } = readFileSync(path)
      const { names } = parse(buffer.slice(byteOffset, byteOffset + byteLength) as ArrayBuffer)
      const inside = ((names as { windows?: typeof names }).windows ?? names).fontFamily.en!
      const wanted = family.replace(/([a-z])([A-Z])/g, '$1 $2')
      return inside === wanted ? [] : [`${file}: iPhones know this font as "${inside}", and the app asks for "${wanted}".`]
    }),
  )
}

const unknownTexts = (overrides: Texts, texts: Texts, path: string): string[] =>
  Object.entries(overrides).flatMap(([name, entry]) => {
    const text = texts[name]
    if (typeof entry === 'object' && typeof text === 'object') return unknownTexts(entry, text, `${path}.${name}`)
    return typeof entry === typeof text ? [] : [`${path}.${name}`]
  })

/** Other versions of the extension have them, or the client's own configuration names them. */
const withoutCounterpart =
  /^brivola\.navigation\.(baseItem|shortcuts)|^tarvik\.loyalty\.(activityFeed\.(negative|positive)ShopPoints|redeemShippingBountyScreen)$/

function textFaults({ texts, configuration }: Folder) {
  const ids = configuration.included.map(({ id }) => id)
  return Object.entries(texts).flatMap(([language, ofLanguage]) => {
    const overrides = Object.entries(ofLanguage).flatMap(([extension, entries]) => {
      const { translations } = extensionRegistry[extension as keyof typeof extensionRegistry]?.brivola?.i18n ?? {}
      const own = (translations?.de ?? translations?.en) as Record<string, Texts> | undefined
      return own ? unknownTexts(entries as Texts, own[extension]!, extension) : []
    })
    const titles = Object.keys((ofLanguage['brivola.navigation'] as Record<string, Texts>)?.shortcuts ?? {})
    return [
      ...overrides.filter(text => !withoutCounterpart.test(text)).map(text => `texts, "${language}": nothing reads "${text}".`),
      ...titles.filter(id => !ids.includes(id)).map(id => `texts, "${language}": there is no shortcut "${id}".`),
    ]
  })
}

test.each(folders)('clients/$name makes an app', folder => {
  const faults = [
    ...idFaults(folder),
    ...permissionFaults(folder),
    ...pictureFaults(folder),
    ...fontFaults(folder),
    ...textFaults(folder),
    ...findFaults(folder.configuration, { screens }),
  ]
  // Thrown, so that the sentences are all that one reads.
  if (faults.length) throw new Error(faults.join('\n'))
})

test("the plain client's look stays, however the look of others and the usual values change", () => {
  const plain = folders.find(({ name }) => name === 'plain')!
  const theme = plain.configuration.included.find(({ type }) => type === 'brivola.core.themes')!
  const font = (color: string, fontSize: number, fontFamily = 'Lato') => ({ color, fontSize, fontFamily })
  expect(theme.attributes.settings.variables).toMatchObject({
    text: font('rgb(26, 26, 26)', 15),
    caption: font('rgb(140, 172, 86)', 14),
    links: font('rgb(238, 172, 150)', 15),
    errorText: font('rgb(208, 110, 2)', 12),
    navBarText: font('rgb(255, 255, 255)', 15, 'OpenSans'),
    backgroundColor: '#eeead1',
    paperColor: '#eeead1',
    primaryButtonBackgroundColor: 'rgb(216, 196, 103)',
    errorColor: '#F95738',
    statusBarStyle: { dropdownValue: 'dark' },
    tarvik: { 'core-ui': { surface: 'rgb(255, 255, 255)', roundness: 8, elevation: 5 } },
    brivola: { navigation: { navBarBackground: 'rgb(255, 255, 255)', mainNavSelectedItemBackground: 'rgb(140, 172, 86)' } },
  })
})
