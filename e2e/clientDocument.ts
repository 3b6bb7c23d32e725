import { shortcut, withNavigation } from '../dev/api/features/configuration/documents/build'

export { withSettings } from '../dev/api/features/configuration/documents/build'

type Tab = ReturnType<typeof shortcut>

let count = 0
const nextId = () => `e2e${String(++count).padStart(21, '0')}`

/** Makes a tab, or an entry of a folder, that opens a screen. */
export const entry = (title: string, screen: string, more?: Parameters<typeof shortcut>[3]) =>
  shortcut(nextId(), title, screen, more)

export const themePicker = (title = 'Design') => entry(title, 'brivola.theme.ThemePickerScreen', { icon: 'settings' })
export const languages = (title = 'Sprache') => entry(title, 'brivola.i18n.SelectLanguageScreen', { icon: 'web' })

/** Makes a tab that contains a list of entries. Pass the same entries to `documentWithTabs`. */
export const folder = (title: string, entries: Tab[]) =>
  entry(title, 'brivola.sub-navigation.List', { children: entries, screenSettings: { showText: true } })

/** Makes the configuration of a small client, which loads fast. `screen` shows the main navigation, such as a tab bar. */
export function withMainNavigation(screen: string, children: Tab[], entries: Tab[] = []) {
  const root = entry('Main navigation', screen, {
    children,
    screenSettings: { showIcon: true, showText: true, textSize: 'small' },
    settings: { brivolaAuth: { protected: false } },
  })
  return withNavigation([root, ...children, ...entries])
}

/** Makes the configuration of a small client with tabs. */
export const documentWithTabs = (tabs: Tab[], entries: Tab[] = []) =>
  withMainNavigation('brivola.navigation.TabBar', tabs, entries)
