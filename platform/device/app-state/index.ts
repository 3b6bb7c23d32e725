import { type AppStateStatus, AppState as System } from 'react-native'
import type { AppState, AppStateName } from './dev'

export type { AppState, AppStateName } from './dev'

/** iOS also has states such as "unknown" and "extension". In all of them, the app isn't visible. */
function nameOf(state: AppStateStatus): AppStateName {
  return state === 'active' || state === 'inactive' ? state : 'background'
}

export const appState: AppState = {
  current: () => nameOf(System.currentState),
  on(listener) {
    const subscription = System.addEventListener('change', state => listener(nameOf(state)))
    return () => subscription.remove()
  },
}
