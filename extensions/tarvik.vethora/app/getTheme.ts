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

/** A later contribution's entry replaces an earlier one of the same name whole: the style sheet has the last word. */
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
  /** Components know the parts of their entries from here. */
  interface Sheet extends AppEntries {}
}

/** The app style in the variables that are in force. */
export const getTheme = (): Style => mergeTheme(baseEntries, entries)
