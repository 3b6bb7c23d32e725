import type { Theme } from 'brivola.application/app/configuration/types'

/** The icons of the current theme, by file name. */
export class AppThemeAssets {
  activeIconsMap: Record<string, string> = {}

  updateActiveIconsMap(theme: Theme | undefined) {
    if (!theme?.iconsIncluded) {
      throw new Error(
        'Trying to resolve theme icons map but provided theme didn\'t implement Brivola theme interface.Brivola theme should have "iconsIncluded" property.',
      )
    }
    this.activeIconsMap = Object.fromEntries(theme.iconsIncluded.map(name => [name, `${theme.icons}${name}`]))
  }

  getIconUrl(name: string): string | undefined {
    return Object.hasOwn(this.activeIconsMap, name) ? this.activeIconsMap[name] : undefined
  }
}

export const appThemeAssets = new AppThemeAssets()

export const customIconUrlRegex = /^theme:\/\//

/** Turns "theme://home.png" into the URL of the current theme's icon. Any other value is already a URL. */
export const resolveIconUrl = (icon?: string): string | undefined =>
  icon && customIconUrlRegex.test(icon) ? appThemeAssets.getIconUrl(icon.replace(customIconUrlRegex, '')) : icon

export function resolveIconSource(icon?: string): { uri: string } | undefined {
  const uri = resolveIconUrl(icon)
  return uri ? { uri } : undefined
}
