import { theme } from '@app/client/configuration/theme'
import { scaled } from '@app/kit'
import type { Theme } from 'brivola.application/app/configuration/types'
import { resolveThemeStyle } from 'brivola.theme/app/resolveThemeStyle'
import { getTheme } from 'tarvik.vethora/app/getTheme'

/** Works the whole app style out, every entry, for the first time: loading the code of the entries is a part of it. */
export function resolveTheme() {
  const { canonicalName } = theme.attributes
  scaled(1) // The app has loaded the kit by then.
  const start = performance.now()
  const style = resolveThemeStyle(theme.attributes as unknown as Theme, { [canonicalName]: getTheme })
  // Each entry is made when it is read.
  Object.values(style)
  return { time: performance.now() - start }
}
