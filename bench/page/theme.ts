import { scaled } from '@app/kit'
import { theme } from '@client/theme'
import type { Theme } from 'brivola.application/app/configuration/types'
import { resolveThemeStyle } from 'brivola.theme/app/resolveThemeStyle'
import { getTheme } from 'tarvik.vethora/app/getTheme'

/** How long until the app can draw in its theme, and until every entry of it is worked out; both with loading the code. */
export function resolveTheme() {
  const { canonicalName } = theme.attributes
  scaled(1) // The app has loaded the kit by then.
  const start = performance.now()
  const style = resolveThemeStyle(theme.attributes as unknown as Theme, { [canonicalName]: getTheme })
  const ready = performance.now() - start
  // Each entry is made when it is first read.
  Object.values(style)
  return { ready, time: performance.now() - start }
}
