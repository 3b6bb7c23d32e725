import { overlay } from '@app/kit/style/merge'
import type { AnyRecord } from '@app/resources'
import { media } from '@app/settings/build/addresses'
import type { Client } from '@app/settings/build/buildConfig'
import { usualSettings } from './extensionSettings'
import { isDark, type makeTheme } from './makeTheme'
import { makeShortcut, type ShortcutSource } from './shortcuts'

type Theme = ReturnType<typeof makeTheme>

interface Contents {
  /** The app's shortcuts by id. The first one is the root, whose children are the tabs or the menu's entries. */
  shortcuts: Record<string, ShortcutSource>
  /**
   * The first theme is the default. If there is a light and a dark one, the phone's setting decides at the first start. Later
   * starts keep that theme.
   */
  themes: Theme[]
  /** Settings that differ from the usual ones, by extension. */
  extensions?: { [Id in keyof typeof usualSettings]?: object }
}

function languageSettings([locale, ...others]: string[]) {
  const disabled = Object.fromEntries([locale, ...others].map(language => [language, false]))
  return { locale, translations: { [locale!]: `${media}/translations/${locale}.json` }, disabled }
}

function themeSettings(themes: Theme[]) {
  const isNight = ({ attributes }: Theme) => isDark(attributes.settings.variables.backgroundColor)
  const [light, dark] = [themes.find(theme => !isNight(theme)), themes.find(isNight)]
  return light && dark ? { autoSelectEnabled: true, lightThemeId: light.id, darkThemeId: dark.id } : {}
}

const makeFont = (id: string, name: string, isDefault = false, family = name) => ({
  type: 'brivola.core.fonts',
  id,
  attributes: {
    name,
    default: isDefault,
    fileUrl: `${media}/fonts/${family}-Regular.ttf`,
    boldFileUrl: `${media}/fonts/${family}-Bold.ttf`,
    italicFileUrl: `${media}/fonts/${family}-Italic.ttf`,
    boldItalicFileUrl: `${media}/fonts/${family}-BoldItalic.ttf`,
  },
})

/** Fonts that every client's server has. */
const usualFonts = [
  makeFont('Rubik-Regular', 'Rubik-Regular', true, 'Rubik'),
  makeFont('NotoSans', 'NotoSans', true),
  makeFont('NotoSerif', 'NotoSerif', true),
]

/** Returns the font families that the themes use. */
const familiesOf = (themes: Theme[]) => {
  const variables = themes.flatMap(({ attributes }) => Object.values(attributes.settings.variables))
  return new Set(variables.flatMap(value => (typeof value === 'object' && 'fontFamily' in value ? value.fontFamily : [])))
}

interface Resource {
  type: string
  id: string
  attributes: AnyRecord
  relationships?: Record<string, { data: { type: string; id: string }[] }>
}

const identify = ({ type, id }: Resource) => ({ type, id })

/** Makes the document that describes a client's app. The app uses this document until an update arrives. */
export function makeDocument(client: Client, { shortcuts: sources, themes, extensions: changes = {} }: Contents) {
  const { clientId } = client.build
  const settings = overlay(
    { ...usualSettings, 'brivola.i18n': { ...usualSettings['brivola.i18n'], ...languageSettings(client.languages) } },
    { 'brivola.theme': themeSettings(themes), ...changes },
  )
  const extensions: Resource[] = Object.entries(settings).map(([id, settings]) => ({
    type: 'brivola.core.extensions',
    id,
    attributes: { settings },
  }))
  const shortcuts = Object.entries(sources).map(([id, source]) => makeShortcut(id, source))
  const fonts = [...usualFonts, ...[...familiesOf(themes)].map(family => makeFont(client.fontIds?.[family] ?? family, family))]
  const included: Resource[] = [...extensions, ...shortcuts, ...themes, ...fonts]
  return {
    data: {
      type: 'brivola.core.configuration',
      id: clientId,
      attributes: { configurationType: 'production' },
      relationships: {
        extensions: { data: extensions.map(identify) },
        platform: { data: { type: 'brivola.core.platform-installations', id: client.platformId } },
        navigation: { data: shortcuts.slice(0, 1).map(identify) },
        screens: { data: [] },
        application: { data: { type: 'brivola.core.applications', id: clientId } },
        activeTheme: { data: identify(themes[0]!) },
        themes: { data: themes.map(identify) },
        fonts: { data: fonts.map(identify) },
      },
    },
    included,
  }
}
