import type { AnyRecord } from '@app/resources'
import type { ScreenSettings, ShortcutSettings } from '@app/settings/configuration'

/** One screen of a shortcut: the kind that is asked for, and the screen that this shortcut shows for it. */
export interface ScreenEntry {
  canonicalType?: string
  canonicalName: string
  settings?: ScreenSettings
}

/** An entry of the client's navigation, as selectors give it: attributes and related records side by side. */
export interface Shortcut {
  id: string
  type?: string
  canonicalName: string
  /** A text, or "i18n:" and a key. */
  title: string
  /** An address, "theme://" and a name, or nothing. */
  icon?: string
  /** The key of an app action: pressing the shortcut calls it instead of opening a screen. */
  action?: string | null
  screen?: string
  screens?: ScreenEntry[]
  settings?: ShortcutSettings
  children?: Shortcut[]
  /** The route name of the shortcut's own navigator; the navigation adds it. */
  navigationCanonicalName?: string
  /** A screen that a link has opened works with its settings, but shows something else. */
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

/** The document that says what one client's app consists of. */
export interface ConfigurationDocument {
  data: DocumentResource
  included: DocumentResource[]
}
