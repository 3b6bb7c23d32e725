import { colourSurroundingPage } from '@app/device/page-colour'
import { type Style, variable } from '@app/kit'
import type { Dispatch, State } from '@app/resources'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import type { Theme } from 'brivola.application/app/configuration/types'
import { appThemeAssets } from '../icons'
import { SELECT_THEME, SET_APP_STYLE, SET_THEME_RESOLVERS } from '../names'
import { resolveThemeStyle, type ThemeResolvers } from '../resolveThemeStyle'
import { getTheme, getThemeResolvers } from './selectors'

export const setAppStyle = (appStyle: Style) => ({ type: SET_APP_STYLE, payload: appStyle })
export const setThemeResolvers = (resolvers: ThemeResolvers) => ({ type: SET_THEME_RESOLVERS, payload: resolvers })

let themeInUse: Theme | undefined
export const getThemeInUse = () => themeInUse

/** Applies a theme until the app closes, without storing it as the customer's choice. */
export const applyTheme = (theme: Theme) => (dispatch: Dispatch, getState: () => State) => {
  dispatch(setAppStyle(resolveThemeStyle(theme, getThemeResolvers(getState()))))
  themeInUse = theme
  colourSurroundingPage(variable('backgroundColor'))
  try {
    appThemeAssets.updateActiveIconsMap(theme)
  } catch (error) {
    warnDevelopers((error as Error).message)
  }
}

/** Applies and stores a theme. Throws, and changes nothing, if there is no such theme or it can't be drawn. */
export const selectTheme = (themeId: string) => (dispatch: Dispatch, getState: () => State) => {
  const theme = getTheme(getState(), themeId)
  if (!theme) throw new Error(`There is no theme "${themeId}".`)
  dispatch(applyTheme(theme))
  dispatch({ type: SELECT_THEME, payload: themeId })
}
