import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { basename, join } from 'node:path'
import type { Registry, TreeNode } from '@app/framework'
import { createApp } from '@app/framework/extensions/app'
import { fontFamily } from '@app/kit/style/look'
import type { Client } from '@app/settings/build/buildConfig'
import { anyRecord, findUnread, flag, listOf, mapOf, recordOf, text } from '@app/settings/readers'
import type { ScreenConfiguration } from '@app/settings/server'
import type { makeDocument } from '@app/shell/configuration/makeDocument'
import { findFaults } from 'brivola.application/app/configuration/findFaults'
import { parse } from 'opentype.js'
import { loginFlowComponentRegistry } from 'tarvik.auth/app/configuredLogin/registry'
import { getComponentMappings } from 'tarvik.loyalty/app/configuredScreens/treeComponents'
import { settings } from '../dev/api/features/settings/settings'
import { World } from '../dev/api/server/world'
import { extensionRegistry } from '../extensions'
import 'tarvik.auth/app/configuredLogin/components'

type Texts = { [name: string]: string | Texts | undefined }

interface Folder {
  name: string
  client: Client
  configuration: ReturnType<typeof makeDocument>
  texts: Record<string, Texts>
  permissions: Record<string, Record<string, string>>
}

const load = (name: string, file: string) => require(join(__dirname, name, file))

/** The template for new clients. It has no pictures and fonts of its own, so the test uses those of the client `plain`. */
const template = '../templates/client'
const fileOf = (name: string, file: string) => join(__dirname, name === template ? 'plain' : name, file)

const names = readdirSync(__dirname, { withFileTypes: true }).filter(entry => entry.isDirectory())
const folders = [...names.map(({ name }) => name), template].map((name): Folder => {
  const { configuration } = load(name, 'document')
  const { clientTranslations } = load(name, 'texts')
  const [client, permissions] = [load(name, 'client.json'), load(name, 'permissions.json')]
  return { name, client, configuration, texts: clientTranslations, permissions }
})

const screens = createApp(extensionRegistry, {}).getScreens()
const actions = Object.fromEntries(
  Object.entries(extensionRegistry as Registry).flatMap(([id, { actions = {} }]) =>
    Object.entries(actions).map(([name, action]) => [`${id}.${name}`, action]),
  ),
)

const clientFile = recordOf({
  ...{ name: text, storeId: text, androidStoreId: text, languages: listOf(text), platformId: text, fontIds: mapOf(text) },
  servers: recordOf({ api: text, outside: text }),
  colours: recordOf({ page: text, icon: text }),
  accounts: recordOf({
    ...{ googleIosClientId: text, appleSignIn: flag, ownLinks: flag },
    facebook: recordOf({ appID: text, displayName: text, advertiserIDCollectionEnabled: flag }),
  }),
  build: recordOf({
    ...{ appId: text, clientId: text, clientSlug: text, webViewReloadClientId: text, newsletterHiddenIn: listOf(text) },
    linkDomains: recordOf({ production: text, staging: listOf(text) }),
    application: recordOf({ formal: flag, configuration_updates: anyRecord }),
    auth: recordOf({ login_flow: anyRecord, device_login: anyRecord }),
  }),
})

const fieldFaults = ({ client }: Folder) =>
  findUnread(() => clientFile(client)).map(key => `client.json: "${key}" is unknown, or has the wrong type.`)

/** Releases can't use "http", except for a server on the same machine. The app adds paths with a slash to these addresses. */
const serverFaults = ({ client }: Folder) =>
  Object.entries(client.servers)
    .filter(([, address]) => !/^(https:\/\/|http:\/\/localhost\b).*[^/]$/.test(address))
    .map(([name]) => `client.json: the server "${name}" must begin with "https://", and not end with a slash.`)

/** Texts of an extension, for checking the client's own texts. */
const textsOf = (extension: string) => {
  const extensions: Registry = extensionRegistry
  const { translations } = extensions[extension]?.brivola?.i18n ?? {}
  return ((translations?.de ?? translations?.en) as Record<string, Texts> | undefined)?.[extension]
}

const howToName = `Add its name to the client's texts: "tarvik.auth", "selectLanguageScreen".`

function languageFaults({ client, texts }: Folder) {
  const named = [
    textsOf('tarvik.auth'),
    ...Object.values(texts).map(ofLanguage => ofLanguage['tarvik.auth'] as Texts | undefined),
  ].flatMap(own => Object.keys(own?.selectLanguageScreen ?? {}))
  return [
    ...client.languages
      .filter(language => !named.includes(language))
      .map(language => `client.json: the app has no name for the language "${language}". ${howToName}`),
    ...Object.keys(texts)
      .filter(language => !client.languages.includes(language))
      .map(language => `texts, "${language}": client.json doesn't list this language.`),
  ]
}

function idFaults({ name, client }: Folder) {
  const { clientId, clientSlug, appId } = client.build
  const others = folders.filter(folder => folder.name !== name).map(folder => folder.client)
  const taken = (value: string, read: (other: Client) => string, key: string) =>
    others.filter(other => read(other) === value).map(other => `client.json: ${other.build.clientSlug} has the same "${key}".`)
  return [
    ...(clientSlug === basename(name) ? [] : [`client.json: "clientSlug" must be the folder's name, "${basename(name)}".`]),
    ...(/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/.test(clientId) ? [] : [`client.json: "clientId" must be a UUID.`]),
    ...taken(clientId, other => other.build.clientId, 'clientId'),
    ...taken(appId, other => other.build.appId, 'appId'),
    ...taken(client.storeId, other => other.storeId, 'storeId'),
    // Android projects only accept this format.
    ...Object.entries(client.colours).flatMap(([key, colour]) =>
      /^#[\da-f]{6}$/i.test(colour) ? [] : [`client.json: the colour "${key}" must have the form "#eeead1".`],
    ),
  ]
}

const permissionFaults = ({ client, permissions }: Folder) => {
  const needed = [load('dorva', 'permissions.json').en, ...Object.values(permissions)].flatMap(Object.keys)
  return client.languages.flatMap(language => {
    const missing = [...new Set(needed)].filter(key => !permissions[language]?.[key])
    return missing.length ? [`permissions.json has no "${language}" texts for ${missing.join(', ')}.`] : []
  })
}

/** A PNG file starts with its width and height. */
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
  'card-login.png': '480 × 160',
}
/** Clients need this picture only if their navigation bars show one. */
const header = { 'header.png': '3200 × 160' }

function pictureFaults({ name, configuration }: Folder) {
  const { settings } = configuration.included.find(({ id }) => id === 'brivola.navigation')!.attributes
  return [
    ...Object.entries({ ...sizes, ...(settings.backgroundImage && header) })
      .map(([file, size]) => [file, size, sizeOf(fileOf(name, `pictures/${file}`))])
      .flatMap(([file, size, found]) => (found === size ? [] : [`pictures/${file} is ${found}. It must be ${size}.`])),
    ...(existsSync(fileOf(name, 'pictures/icon.svg')) ? [] : ['pictures/icon.svg is missing. Browsers show it.']),
  ]
}

/** On Android, a font's family name comes from its file name, on iPhones from inside the file. */
function fontFaults({ name, client, texts, configuration }: Folder) {
  const letters = new Set(JSON.stringify([client.name, texts, configuration.included]).match(/\p{L}/gu))
  const own = configuration.included.filter(({ type, attributes }) => type === 'brivola.core.fonts' && !attributes.default)
  return own.flatMap(({ attributes: { name: family } }) =>
    ['Regular', 'Bold', 'Italic', 'BoldItalic'].flatMap(face => {
      const file = `fonts/${family}-${face}.ttf`
      const path = fileOf(name, file)
      if (!existsSync(path)) return [`${file} is missing. If the font has no italics, copy the upright file.`]
      const { buffer, byteOffset, byteLength } = readFileSync(path)
      const font = parse(buffer.slice(byteOffset, byteOffset + byteLength) as ArrayBuffer)
      const { names } = font
      const missing = [...letters].filter(letter => !font.charToGlyphIndex(letter)).join(' ')
      const inside = ((names as { windows?: typeof names }).windows ?? names).fontFamily.en!
      const wanted = fontFamily(family) // Jest runs these tests as on an iPhone.
      return [
        ...(inside === wanted ? [] : [`${file}: on iPhones, this font is called "${inside}", but the app uses "${wanted}".`]),
        ...(missing ? [`${file} and its .woff2 files need these letters, which the client's texts contain: ${missing}`] : []),
      ]
    }),
  )
}

const coloursIn = (variables: object): [name: string, colour: string][] =>
  Object.entries(variables).flatMap(([name, value]) => {
    if (value && typeof value === 'object') return coloursIn(value)
    return /colou?r|background|surface/i.test(name) && typeof value === 'string' && value ? [[name, value]] : []
  })

function colourFaults({ configuration }: Folder) {
  const themes = configuration.included.filter(({ type }) => type === 'brivola.core.themes')
  const colours = themes.flatMap(({ attributes }) => coloursIn(attributes.settings.variables))
  const wrong = colours.filter(([, colour]) => !/^(#[\da-f]{6}|rgba?\([\d., ]+\)|transparent)$/i.test(colour))
  return [...new Set(wrong.map(([, colour]) => colour))].map(
    colour => `theme.ts: the colour "${colour}" must have the form "#eeead1" or "rgb(238, 234, 209)".`,
  )
}

/** An icon is either in the client's folder, or in `dev/api` for all clients. */
const iconFaults = ({ name, configuration }: Folder) =>
  configuration.included.flatMap(({ attributes: { title, icon } }) => {
    const file = /media\/icons\/.*/.exec(icon)?.[0]
    const places = [join(__dirname, '../dev/api', file ?? ''), join(__dirname, name, file?.slice('media/'.length) ?? '')]
    return !file || places.some(existsSync)
      ? []
      : [`shortcuts.ts: the icon of "${title}" is missing. Neither dev/api/${file} nor the client's folder contains it.`]
  })

const unknownTexts = (overrides: Texts, texts: Texts, path: string): string[] =>
  Object.entries(overrides).flatMap(([name, entry]) => {
    const text = texts[name]
    if (entry === undefined) return [] // not translated yet
    if (typeof entry === 'object' && typeof text === 'object') return unknownTexts(entry, text, `${path}.${name}`)
    // Plural forms may replace a single text.
    const isText = typeof entry === 'string' || 'other' in entry
    return isText && typeof text === 'string' ? [] : [`${path}.${name}`]
  })

const valuesIn = (text: unknown): string[] => JSON.stringify(text ?? '').match(/\{\{\w+\}\}/g) ?? []

/** Finds texts with `{{count}}`, although the app has a formatted number for them: "1.250" instead of "1250". */
const unformattedNumbers = (overrides: Texts, texts: Texts, path: string): string[] =>
  Object.entries(overrides).flatMap(([name, entry]) => {
    const text = texts[name]
    if (typeof entry === 'object' && typeof text === 'object') return unformattedNumbers(entry, text, `${path}.${name}`)
    const isFormatted = valuesIn(text).includes('{{amount}}') && !valuesIn(text).includes('{{count}}')
    return isFormatted && valuesIn(entry).includes('{{count}}') ? [`${path}.${name}`] : []
  })

/** Clients may set these texts, although no extension has a default for them. */
const alwaysAllowed =
  /^brivola\.navigation\.(baseItem|shortcuts)|^tarvik\.auth\.selectLanguageScreen|^tarvik\.loyalty\.(activityFeed\.(negative|positive)ShopPoints|redeemShippingBountyScreen)$/

function textFaults({ texts, configuration }: Folder) {
  const ids = configuration.included.map(({ id }) => id)
  return Object.entries(texts).flatMap(([language, ofLanguage]) => {
    const overrides = Object.entries(ofLanguage).flatMap(([extension, entries]) => {
      const own = textsOf(extension)
      return own ? unknownTexts(entries as Texts, own, extension) : []
    })
    const unformatted = Object.entries(ofLanguage).flatMap(([extension, entries]) =>
      unformattedNumbers(entries as Texts, textsOf(extension) ?? {}, extension),
    )
    const titles = Object.keys((ofLanguage['brivola.navigation'] as Record<string, Texts>)?.shortcuts ?? {})
    return [
      ...overrides.filter(text => !alwaysAllowed.test(text)).map(text => `texts, "${language}": no extension uses "${text}".`),
      ...unformatted.map(text => `texts, "${language}": use {{amount}} instead of {{count}} in "${text}".`),
      ...titles.filter(id => !ids.includes(id)).map(id => `texts, "${language}": there is no shortcut "${id}".`),
    ]
  })
}

/** Returns the paths of all texts. Plural forms count as one text. */
const placesOf = (texts: Texts, path = ''): string[] =>
  Object.entries(texts).flatMap(([name, text]) => {
    if (text === undefined) return []
    const isText = typeof text === 'string' || 'other' in text
    return isText ? [path + name] : placesOf(text, `${path}${name}.`)
  })

type Titles = Record<string, Texts> | undefined

/**
 * Finds tabs and menu entries that lack a German or English title. Customers would see the title in the client's first language.
 */
function untranslatedTitles({ client, texts, configuration }: Folder) {
  // Nobody sees the title of the first shortcut, which is the root.
  const shortcuts = configuration.included.filter(({ type }) => type === 'brivola.core.shortcuts').slice(1)
  const titled = shortcuts.filter(({ attributes: { title } }) => title && !title.startsWith('i18n:'))
  return client.languages
    .slice(1)
    .filter(language => ['de', 'en'].includes(language))
    .flatMap(language => {
      const own = (texts[language]?.['brivola.navigation'] as Titles)?.shortcuts
      return titled
        .filter(({ id }) => !own?.[id])
        .map(
          ({ id, attributes: { title } }) =>
            `texts, "${language}": "brivola.navigation", "shortcuts" has no title for "${id}". Repeat "${title}" if it's the same.`,
        )
    })
}

/** Checks that titles such as "i18n:you" have a text in the first language, which other languages fall back to. */
function titleFaults({ client, texts, configuration }: Folder) {
  const language = client.languages[0]!
  const own = (texts[language]?.['brivola.navigation'] as Titles)?.baseItem
  const titles = configuration.included.flatMap(({ attributes: { title, settings } }) => [
    title,
    ...(settings?.groups ?? []).map((group: { title: string }) => group.title),
  ])
  return titles
    .flatMap(title => /^i18n:([^:]+)$/.exec(title)?.[1] ?? [])
    .filter(name => !own?.[name])
    .map(name => `texts, "${language}": "brivola.navigation", "baseItem" has no "${name}", but shortcuts.ts uses it as a title.`)
}

/** Only German and English are complete. Missing texts in other languages are allowed, so this only prints a note. */
function tellMissingTexts({ name, client, texts }: Folder) {
  const fallback = client.languages[0] === 'de' ? 'German' : 'English'
  for (const language of client.languages.filter(each => !['de', 'en'].includes(each))) {
    const counts = Object.keys(extensionRegistry).map(id => {
      const file = join(__dirname, '../extensions', id, 'app/translations/further.ts')
      const known = existsSync(file) ? require(file).further[language] : undefined
      const translated = new Set([known, texts[language]?.[id]].flatMap(own => placesOf((own as Texts | undefined) ?? {})))
      const all = placesOf(textsOf(id) ?? {})
      return [all.filter(place => !translated.has(place)).length, all.length] as const
    })
    const [missing, all] = [0, 1].map(index => counts.reduce((sum, count) => sum + count[index]!, 0))
    if (missing)
      process.stderr.write(
        `Note: clients/${name} has no "${language}" for ${missing} of ${all} texts. Customers see them in ${fallback}.\n`,
      )
  }
}

/** Finds shortcuts whose id is a number. JavaScript lists numeric keys first, but the root has to be first. */
const shortcutIdFaults = ({ configuration }: Folder) =>
  configuration.included
    .filter(({ type, id }) => type === 'brivola.core.shortcuts' && /^\d+$/.test(id))
    .map(({ id }) => `shortcuts.ts: the id "${id}" is a number. Give it a name, or it takes the place of the root.`)

/** These components exist only on the profile screens that are written in code, or if an extension adds them to the login. */
const otherComponents = /^(section|FieldsComponent|ClientChooserResetButton)$/i

/** Returns all components in a configured screen. Entries without a name belong to screens written in code. */
const componentsIn = (nodes: unknown): TreeNode[] =>
  [nodes].flat().flatMap(node => {
    const component = (node ?? {}) as TreeNode
    return component.name ? [component, ...componentsIn(component.props?.children)] : []
  })

/** Finds misspelt components and texts in the development server's settings, including the client's changes in `server.ts`. */
function componentFaults({ name }: Folder) {
  const world = new World()
  if (existsSync(join(__dirname, name, 'server.ts'))) load(name, 'server').change(world)
  const screens: Record<string, ScreenConfiguration | null> = settings.of(world).navigation.screens
  const loginTexts = placesOf(textsOf('tarvik.auth')!)
  return Object.entries(screens).flatMap(([key, screen]) => {
    const components = componentsIn(screen?.components)
    const names = components.map(component => component.name).filter(component => !otherComponents.test(component))
    // A screen belongs either to the login or to the rest of the app, so it uses the components that fit better.
    const [unknown] = [getComponentMappings(), loginFlowComponentRegistry]
      .map(registry => names.filter(component => !Object.hasOwn(registry, component)))
      .sort((one, other) => one.length - other.length)
    // Without its text, a button is invisible. The one for phone numbers uses the texts of all extensions.
    const keys = components
      .flatMap(({ name, props }) => (name === 'LegacyFirebasePhoneAuthButton' ? [] : (props?.translationKey ?? [])))
      .filter(text => !loginTexts.includes(text))
    return [
      ...unknown!.map(component => `navigation.screens.${key}: there is no component "${component}".`),
      ...keys.map(text => `navigation.screens.${key}: "tarvik.auth" has no text "${text}" for this translationKey.`),
    ]
  })
}

test.each(folders)('the folder of the client "$name" has no errors', folder => {
  const faults = [
    ...fieldFaults(folder),
    ...serverFaults(folder),
    ...languageFaults(folder),
    ...idFaults(folder),
    ...permissionFaults(folder),
    ...pictureFaults(folder),
    ...fontFaults(folder),
    ...colourFaults(folder),
    ...iconFaults(folder),
    ...textFaults(folder),
    ...titleFaults(folder),
    ...untranslatedTitles(folder),
    ...shortcutIdFaults(folder),
    ...componentFaults(folder),
    ...findFaults(folder.configuration, { screens, actions }),
  ]
  tellMissingTexts(folder)
  // Throws an error instead of using `expect`, so that the output only contains the list of faults.
  if (faults.length) throw new Error(faults.join('\n'))
})

test('the theme of the client "plain" is unchanged', () => {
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
