import { scaled } from '@app/kit'
import { theme } from '@client/theme'
import type { Theme } from 'brivola.application/app/configuration/types'
import { resolveThemeStyle } from 'brivola.theme/app/resolveThemeStyle'
import { getTheme } from 'tarvik.vethora/app/getTheme'

/** Loads the theme, and measures when it can be used (`ready`) and when all its entries are computed (`time`). */
export function resolveTheme() {
  const { canonicalName } = theme.attributes
  scaled(1) // Loads the kit before measuring. The app also loads it before the theme.
  const start = performance.now()
  const style = resolveThemeStyle(theme.attributes as unknown as Theme, { [canonicalName]: getTheme })
  const ready = performance.now() - start
  // Reading an entry for the first time computes it.
  Object.values(style)
  return { ready, time: performance.now() - start }
}
