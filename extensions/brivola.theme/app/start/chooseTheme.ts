import type { AppStore } from '@app/framework'
import type { State } from '@app/resources'
import { getExtensionSettings } from '@app/settings/selectors'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import { configuration } from '@client/document'
import type { Theme } from 'brivola.application/app/configuration/types'
import { THEMES_SCHEMA } from 'brivola.application/app/names'
import { getConfiguration } from 'brivola.application/app/state/selectors'
import { Appearance } from 'react-native'
import { SELECT_THEME } from '../names'
import { applyTheme } from '../state/actions'
import { getAllThemes, getSelectedThemeId, getTheme } from '../state/selectors'

/** Returns the client's theme for the device's light or dark mode, if the client has turned on `autoSelectEnabled`. */
function themeIdForDeviceMode(state: State): string | undefined {
  const { autoSelectEnabled, darkThemeId, lightThemeId } = getExtensionSettings(state, 'brivola.theme')
  const scheme = Appearance.getColorScheme()
  if (!autoSelectEnabled || !scheme) return undefined
  return scheme === 'dark' ? darkThemeId : lightThemeId
}

function embeddedTheme(): Theme | undefined {
  const theme = configuration.included.find(({ type }) => type === THEMES_SCHEMA)
  return theme && ({ id: theme.id, ...theme.attributes } as Theme)
}

const tryToApply = (store: AppStore, theme: Theme) => {
  try {
    store.dispatch(applyTheme(theme))
    return true
  } catch (error) {
    warnDevelopers((error as Error).message)
    return false
  }
}

/** Applies the theme that the customer or the client has chosen. If that fails, applies another one until the next start. */
export function chooseTheme(store: AppStore) {
  const state = store.getState()
  const { activeTheme, defaultTheme } = getConfiguration(state)
  const chosenId = getSelectedThemeId(state)
  const intended = chosenId
    ? getTheme(state, chosenId)
    : (getTheme(state, themeIdForDeviceMode(state) ?? null) ?? activeTheme ?? defaultTheme)
  const candidates = [intended, activeTheme, defaultTheme, ...getAllThemes(state), embeddedTheme()]
  const applied = candidates.find(
    (theme, i): theme is Theme => Boolean(theme) && candidates.indexOf(theme) === i && tryToApply(store, theme!),
  )
  if (!chosenId && applied && applied === intended) store.dispatch({ type: SELECT_THEME, payload: applied.id })
}
