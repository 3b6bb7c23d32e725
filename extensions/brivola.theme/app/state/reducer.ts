import { REHYDRATE, type Rehydrate } from '@app/framework'
import type { Style } from '@app/kit'
import { storage } from '@app/resources'
import { THEMES_SCHEMA } from 'brivola.application/app/names'
import { combineReducers } from 'redux'
import { ext, SELECT_THEME, SET_APP_STYLE, SET_THEME_RESOLVERS } from '../names'
import type { ThemeResolvers } from '../resolveThemeStyle'

const holds =
  <Value>(type: string, initial: Value) =>
  (state: Value = initial, action: { type: string; payload?: Value }): Value =>
    action.type === type ? (action.payload ?? initial) : state

type Selection = { type: typeof SELECT_THEME; payload: string }

/** The only part of this slice that is stored on the device. */
function selectedTheme(state: string | null = null, action: Rehydrate | Selection): string | null {
  if (action.type === REHYDRATE) return action.payload[ext()]?.selectedTheme ?? state
  return action.type === SELECT_THEME ? action.payload : state
}

export const reducer = combineReducers({
  themes: storage(THEMES_SCHEMA),
  selectedTheme,
  appStyle: holds<Style>(SET_APP_STYLE, {}),
  themeResolvers: holds<ThemeResolvers>(SET_THEME_RESOLVERS, {}),
})
