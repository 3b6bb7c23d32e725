import type { Style } from '@app/kit'
import type { Theme } from 'brivola.application/app/configuration/types'
import { getConfiguration, isConfigurationLoaded } from 'brivola.application/app/state/selectors'
import { ext } from '../names'
import type { ThemeResolvers } from '../resolveThemeStyle'

const noThemes: Theme[] = []

export const getAppStyle = (state: any): Style => state[ext()].appStyle
export const getThemeResolvers = (state: any): ThemeResolvers => state[ext()].themeResolvers
export const getSelectedThemeId = (state: any): string | null => state[ext()].selectedTheme
export const hasSelectedTheme = (state: any): boolean => Boolean(getSelectedThemeId(state))

/** The themes that the client offers. */
export const getAllThemes = (state: any): Theme[] => getConfiguration(state).themes ?? noThemes

export const getTheme = (state: any, themeId: string | null): Theme | undefined =>
  getAllThemes(state).find(({ id }) => id === themeId)

export const getSelectedTheme = (state: any): Theme | undefined => getTheme(state, getSelectedThemeId(state))

/** The chosen theme, else the configured one. */
export function getActiveTheme(state: any): Theme | undefined {
  const { activeTheme, defaultTheme } = getConfiguration(state)
  const theme = getSelectedTheme(state) ?? activeTheme ?? defaultTheme
  if (!theme && isConfigurationLoaded(state)) {
    throw new Error('Neither active or default theme provided in configuration.')
  }
  return theme
}
