import type { ScreenComponent } from '@app/framework'
import type { Shortcut } from 'brivola.application/app/configuration/types'

export type Screens = Record<string, ScreenComponent>
export interface NamedScreen {
  name: string
  component: ScreenComponent
}

/** "tarvik.loyalty.LoyaltyScreen" belongs to "tarvik.loyalty". */
export const getExtensionNameByScreenName = (screen = '') => screen.split('.').slice(0, 2).join('.')

/** Every screen of the shortcut's own extension, then those that it names itself. A screen that no extension has is left out. */
export function collectShortcutScreens(shortcut: Shortcut, screens: Screens): NamedScreen[] {
  const prefix = `${getExtensionNameByScreenName(shortcut.canonicalName)}.`
  const own = Object.keys(screens).filter(name => name.startsWith(prefix))
  const named = shortcut.screens?.map(({ canonicalName }) => canonicalName) ?? []
  return [...new Set([...own, ...named])]
    .filter(name => Object.hasOwn(screens, name))
    .map(name => ({ name, component: screens[name]! }))
}

export const settingsOfScreen = (shortcut: Shortcut, screen: string) =>
  shortcut.screens?.find(({ canonicalName }) => canonicalName === screen)?.settings ?? {}
