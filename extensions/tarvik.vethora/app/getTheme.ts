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
 * If several records contain an entry of the same name, the last one is used. The style sheet must override all others, so it
 * comes last.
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

/** Makes the app style from the current theme's variables. */
export const getTheme = (): Style => mergeTheme(baseEntries, entries)
