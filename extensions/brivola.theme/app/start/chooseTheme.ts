import { configuration } from '@app/client/configuration/document'
import type { Theme } from 'brivola.application/app/configuration/types'
import { getConfiguration, getExtensionSettings } from 'brivola.application/app/state/selectors'
import { Appearance } from 'react-native'
import type { Store } from 'redux'
import { SELECT_THEME, THEMES_SCHEMA } from '../names'
import { applyTheme } from '../state/actions'
import { getAllThemes, getSelectedThemeId, getTheme } from '../state/selectors'

/** The theme that fits the device's colours, if the client wants that and nobody has chosen one. */
function automaticChoice(state: unknown): string | undefined {
  const { autoSelectEnabled, darkThemeId, lightThemeId } = getExtensionSettings(state, 'brivola.theme')
  const scheme = Appearance.getColorScheme()
  if (!autoSelectEnabled || !scheme || scheme === 'unspecified') return undefined
  return scheme === 'dark' ? darkThemeId : lightThemeId
}

function embeddedTheme(): Theme | undefined {
  const theme = configuration.included.find(({ type }) => type === THEMES_SCHEMA)
  return theme && ({ id: theme.id, ...theme.attributes } as Theme)
}

const isApplied = (store: Store, theme: Theme) => {
  try {
    store.dispatch(applyTheme(theme) as any)
    return true
  } catch (error) {
    console.warn((error as Error).message)
    return false
  }
}

/** Applies the first theme that can be drawn. Only the one that was meant is remembered: a stand-in serves this run. */
export function chooseTheme(store: Store) {
  const state = store.getState()
  const { activeTheme, defaultTheme } = getConfiguration(state)
  const chosenId = getSelectedThemeId(state)
  const meant = chosenId
    ? getTheme(state, chosenId)
    : (getTheme(state, automaticChoice(state) ?? null) ?? activeTheme ?? defaultTheme)
  const candidates = [meant, activeTheme, defaultTheme, ...getAllThemes(state), embeddedTheme()]
  const applied = candidates.find(
    (theme, i): theme is Theme => Boolean(theme) && candidates.indexOf(theme) === i && isApplied(store, theme!),
  )
  if (!chosenId && applied && applied === meant) store.dispatch({ type: SELECT_THEME, payload: applied.id })
}
