import { baseEntries, mergeTheme, type Style } from '@app/kit'
import { themeStyles as about } from 'brivola.about/app/theme'
import { themeStyles as cms } from 'brivola.cms/app/theme'
import { themeStyles as i18n } from 'brivola.i18n/app/theme'
import { themeStyles as layouts } from 'brivola.layouts/app/theme'
import { themeStyles as navigation } from 'brivola.navigation/app/theme'
import { themeStyles as theme } from 'brivola.theme/app/theme'
import { themeStyles as webView } from 'brivola.web-view/app/theme'
import { themeStyles as coreUi } from 'tarvik.core-ui/app/theme'
import { themeStyles as vrelmont } from 'tarvik.vrelmont/app/theme'
import { styleSheet } from './sheet'

/**
 * If several of these objects contain the same style entry, the last one is used. `styleSheet` comes last, because it must
 * override all others.
 */
const entries = {
  ...webView,
  ...theme,
  ...navigation,
  ...layouts,
  ...i18n,
  ...cms,
  ...about,
  ...vrelmont,
  ...coreUi,
  ...styleSheet,
}

type AppEntries = typeof entries

declare module '@app/kit' {
  /** Gives each component the type of its style entry. */
  interface Sheet extends AppEntries {}
}

/** Creates the app's styles from the variables of the current theme. */
export const getTheme = (): Style => mergeTheme(baseEntries, entries)
