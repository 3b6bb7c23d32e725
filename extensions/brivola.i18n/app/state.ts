import { setPageLanguage } from '@app/device/locale'
import { announceChange, type Dispatch, hasType, type State } from '@app/resources'
import { getExtensionSettings } from '@app/settings/selectors'
import type { Middleware } from 'redux'
import { createSelector } from 'reselect'
import { setDateLocale } from './dateLocale'
import { I18n } from './I18n'
import { SET_LOCALE } from './names'

export const setLocale = (locale: string) => ({ type: SET_LOCALE, payload: locale })

/** Changes the language while the app runs, and reloads all data that the server has sent in the previous language. */
export const changeLanguage = (locale: string) => (dispatch: Dispatch) => {
  dispatch(setLocale(locale))
  dispatch(announceChange('language'))
}

export interface LanguageState {
  selectedLocale: string
}

export const reducer = (state: LanguageState = { selectedLocale: '' }, action: ReturnType<typeof setLocale>): LanguageState =>
  action.type === SET_LOCALE ? { ...state, selectedLocale: action.payload } : state

/** Changes the language of texts and dates first, because the screens render again as soon as the store changes. */
export const changeLocaleMiddleware: Middleware = () => next => action => {
  if (hasType<typeof setLocale>(action, SET_LOCALE)) {
    I18n.locale = action.payload
    setDateLocale(action.payload)
    setPageLanguage(action.payload)
  }
  return next(action)
}

const getModuleState = (state: State): LanguageState => state['brivola.i18n']

const getSelectedLocale = (state: State): string => getModuleState(state).selectedLocale

/** Returns the languages that the customer can choose from. */
const getActiveLocales: (state: State) => string[] = createSelector(
  (state: State) => getExtensionSettings(state, 'brivola.i18n').disabled,
  disabled => Object.entries(disabled ?? {}).flatMap(([locale, off]) => (off ? [] : [locale])),
)

/** The server keeps the content of each language in a separate channel. Returns the id of the selected language's channel. */
function getActiveChannelId(state: State): string | number | null | undefined {
  const { isMultilanguage, channels } = getExtensionSettings(state, 'brivola.i18n')
  return isMultilanguage && channels ? channels[getSelectedLocale(state)] : null
}

export const selectors = { getModuleState, getSelectedLocale, getActiveLocales, getActiveChannelId }
