import type { Style } from '@app/kit'
import type { State } from '@app/resources'
import type { Theme } from 'brivola.application/app/configuration/types'
import { getConfiguration, isConfigurationLoaded } from 'brivola.application/app/state/selectors'
import type { ThemeResolvers } from '../resolveThemeStyle'

const noThemes: Theme[] = []

export const getAppStyle = (state: State): Style => state['brivola.theme'].appStyle
export const getThemeResolvers = (state: State): ThemeResolvers => state['brivola.theme'].themeResolvers
export const getSelectedThemeId = (state: State): string | null => state['brivola.theme'].selectedTheme
export const hasSelectedTheme = (state: State): boolean => Boolean(getSelectedThemeId(state))

export const getAllThemes = (state: State): Theme[] => getConfiguration(state).themes ?? noThemes

export const getTheme = (state: State, themeId: string | null): Theme | undefined =>
  getAllThemes(state).find(({ id }) => id === themeId)

export const getSelectedTheme = (state: State): Theme | undefined => getTheme(state, getSelectedThemeId(state))

/** Returns the theme that the customer has chosen, or else the configured one. */
export function getActiveTheme(state: State): Theme | undefined {
  const { activeTheme, defaultTheme } = getConfiguration(state)
  const theme = getSelectedTheme(state) ?? activeTheme ?? defaultTheme
  if (!theme && isConfigurationLoaded(state)) {
    throw new Error('Neither active or default theme provided in configuration.')
  }
  return theme
}
