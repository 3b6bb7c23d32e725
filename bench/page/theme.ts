import { theme } from '@app/client/configuration/theme'
import type { Theme } from 'brivola.application/app/configuration/types'
import { resolveThemeStyle } from 'brivola.theme/app/resolveThemeStyle'
import { getTheme } from 'tarvik.vethora/app/getTheme'

/** Works the app style out as at a start: once, in a page that has done nothing like it before. */
export function resolveTheme() {
  const { canonicalName } = theme.attributes
  const start = performance.now()
  resolveThemeStyle(theme.attributes as unknown as Theme, { [canonicalName]: getTheme })
  return { time: performance.now() - start }
}
