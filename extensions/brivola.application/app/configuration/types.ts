import type { AnyRecord } from '@app/resources'
import type { ScreenSettings, ShortcutSettings } from '@app/settings/configuration'

/** One screen of a shortcut: requests for `canonicalType` open `canonicalName`. */
export interface ScreenEntry {
  canonicalType?: string
  canonicalName: string
  settings?: ScreenSettings
}

/** An entry of the client's navigation. Selectors return its attributes and related records side by side. */
export interface Shortcut {
  id: string
  type?: string
  canonicalName: string
  /** A text, or "i18n:" and a key. */
  title: string
  /** An address, "theme://" and a name, or nothing. */
  icon?: string
  /** The key of an app action, which a press calls instead of opening a screen. */
  action?: string | null
  screen?: string
  screens?: ScreenEntry[]
  settings?: ShortcutSettings
  children?: Shortcut[]
  /** The route name of the shortcut's own navigator, added by `brivola.navigation`. */
  navigationCanonicalName?: string
  /** Set if a link opened the screen: it borrows this shortcut's settings, but is not the shortcut's own page. */
  isLent?: boolean
}

export interface Theme {
  id: string
  canonicalName: string
  name: string
  title: string
  description?: string
  icons?: string
  iconsIncluded?: string[]
  settings: { variables: AnyRecord }
}

export interface Configuration {
  id: string
  navigation: Shortcut[]
  activeTheme?: Theme
  defaultTheme?: Theme
  themes?: Theme[]
}

interface Identifier {
  type: string
  id: string
}

interface DocumentResource extends Identifier {
  attributes: AnyRecord
  relationships?: Record<string, { data: Identifier | Identifier[] }>
}

/** Says what one client's app consists of: navigation, themes and settings. */
export interface ConfigurationDocument {
  data: DocumentResource
  included: DocumentResource[]
}
