import type { AnyRecord } from '@app/resources'
import type { ScreenSettings, ShortcutSettings } from '@app/settings/configuration'

/** A screen of a shortcut. `canonicalName` is the client's variant of the standard screen `canonicalType`. */
export interface ScreenEntry {
  canonicalType?: string
  canonicalName: string
  settings?: ScreenSettings
}

/** An entry of the client's navigation. */
export interface Shortcut {
  id: string
  type?: string
  canonicalName: string
  /** The title itself, or "i18n:" followed by the key of a text. */
  title: string
  /** The URL of a picture, or "theme://" followed by the name of one of the theme's icons. */
  icon?: string
  /** The key of the app action that the shortcut calls instead of opening a screen. */
  action?: string | null
  screen?: string
  screens?: ScreenEntry[]
  settings?: ShortcutSettings
  children?: Shortcut[]
  /** The name of the route that shows this shortcut. `brivola.navigation` sets it. */
  navigationCanonicalName?: string
  /** True if the shortcut only provides the screen's settings, for example because a link opened the screen. */
  isOnlyForSettings?: boolean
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

/** Defines one client's app: its navigation, themes and settings. */
export interface ConfigurationDocument {
  data: DocumentResource
  included: DocumentResource[]
}
