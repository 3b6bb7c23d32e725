import { afterInteractions } from '@app/device/after-interactions'
import { isLoadSuccess, kindOf, type State } from '@app/resources'
import { readAppSettings } from '@app/settings/app'
import type { Dispatch, Middleware } from 'redux'
import { APP_SETTINGS_SCHEMA } from 'tarvik.auth/app/state/schemas'
import { keepAnimation } from './downloads'

export interface Animations {
  congratsAnimation?: string
  ratingsAnimation?: string
}

/** The client's settings for animations, and the names under which the downloaded files are stored. */
const kinds = [
  { setting: 'congrats_animation', name: 'congratsAnimation', type: 'tarvik.loyalty.SET_CONGRATS_ANIMATION' },
  { setting: 'rating_animation', name: 'ratingsAnimation', type: 'tarvik.loyalty.SET_RATINGS_ANIMATION' },
] as const

interface Kept {
  type: string
  path?: string
}

export function reducer(state: { animations: Animations } = { animations: {} }, action: Kept): { animations: Animations } {
  const kind = kinds.find(({ type }) => type === action.type)
  return kind ? { animations: { ...state.animations, [kind.name]: action.path } } : state
}

export function getAnimations(state: State): Animations | undefined {
  const animations: Animations | undefined = state['tarvik.animations']?.animations
  return animations && Object.keys(animations).length ? animations : undefined
}

function keepAnimations(answer: unknown, dispatch: Dispatch) {
  const settings = readAppSettings(answer)
  for (const { setting, name, type } of kinds) {
    const url = settings?.[setting]
    if (!url) continue
    keepAnimation(url, name).then(
      path => {
        if (path) dispatch({ type, name, path })
      },
      error => console.warn(`The ${name} could not be loaded: ${kindOf(error)}`),
    )
  }
}

/** Updates the client's animations whenever the app settings are loaded. */
const appSettingsDownloadedMiddleware: Middleware =
  ({ dispatch }) =>
  next =>
  action => {
    if (isLoadSuccess(action, APP_SETTINGS_SCHEMA)) afterInteractions(() => keepAnimations(action.payload, dispatch))
    return next(action)
  }

export const middleware = [appSettingsDownloadedMiddleware]
