import { tellLanguage } from '@app/device/locale'
import { changed, type Dispatch, hasType, type State } from '@app/resources'
import { getExtensionSettings } from '@app/settings/selectors'
import type { Middleware } from 'redux'
import { createSelector } from 'reselect'
import { setDateLocale } from './dateLocale'
import { I18n } from './I18n'
import { SET_LOCALE } from './names'

export const setLocale = (locale: string) => ({ type: SET_LOCALE, payload: locale })

/** While the app runs: whatever the server has said in the former language is loaded anew. */
export const changeLanguage = (locale: string) => (dispatch: Dispatch) => {
  dispatch(setLocale(locale))
  dispatch(changed('language'))
}

export interface LanguageState {
  selectedLocale: string
}

export const reducer = (state: LanguageState = { selectedLocale: '' }, action: ReturnType<typeof setLocale>): LanguageState =>
  action.type === SET_LOCALE ? { ...state, selectedLocale: action.payload } : state

/** Texts and dates switch first: whatever the new state redraws is drawn in the new language. */
export const changeLocaleMiddleware: Middleware = () => next => action => {
  if (hasType<typeof setLocale>(action, SET_LOCALE)) {
    I18n.locale = action.payload
    setDateLocale(action.payload)
    tellLanguage(action.payload)
  }
  return next(action)
}

const getModuleState = (state: State): LanguageState => state['brivola.i18n']

const getSelectedLocale = (state: State): string => getModuleState(state).selectedLocale

/** The languages that the customer may choose from. */
const getActiveLocales: (state: State) => string[] = createSelector(
  (state: State) => getExtensionSettings(state, 'brivola.i18n').disabled,
  disabled => Object.entries(disabled ?? {}).flatMap(([locale, off]) => (off ? [] : [locale])),
)

/** The content channel of the selected language. */
function getActiveChannelId(state: State): string | number | null | undefined {
  const { isMultilanguage, channels } = getExtensionSettings(state, 'brivola.i18n')
  return isMultilanguage && channels ? channels[getSelectedLocale(state)] : null
}

export const selectors = { getModuleState, getSelectedLocale, getActiveLocales, getActiveChannelId }
