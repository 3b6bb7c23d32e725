import { theme } from '@app/client/configuration/theme'
import { scaled } from '@app/kit'
import type { Theme } from 'brivola.application/app/configuration/types'
import { resolveThemeStyle } from 'brivola.theme/app/resolveThemeStyle'
import { getTheme } from 'tarvik.vethora/app/getTheme'

/** Works the app style out as at a start: for the first time, so the code of all style entries is loaded in that time too. */
export function resolveTheme() {
  const { canonicalName } = theme.attributes
  scaled(1) // The app has loaded the kit by then.
  const start = performance.now()
  resolveThemeStyle(theme.attributes as unknown as Theme, { [canonicalName]: getTheme })
  return { time: performance.now() - start }
}
