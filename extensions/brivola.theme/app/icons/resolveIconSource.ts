import { appThemeAssets } from './appThemeAssets'

export const customIconUrlRegex = /^theme:\/\//

/** "theme://home.png" is an icon of the theme in use, anything else an address already. */
export const resolveIconUrl = (icon?: string): string | undefined =>
  icon && customIconUrlRegex.test(icon) ? appThemeAssets.getIconUrl(icon.replace(customIconUrlRegex, '')) : icon

export function resolveIconSource(icon?: string): { uri: string } | undefined {
  const uri = resolveIconUrl(icon)
  return uri ? { uri } : undefined
}
