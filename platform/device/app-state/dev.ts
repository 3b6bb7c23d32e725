import { addControl } from '@app/device/dev'

export type AppStateName = 'active' | 'inactive' | 'background'

/** Whether the app is in front; in the browser a hidden page is "background". */
export type AppState = {
  current(): AppStateName
  /** The result ends the listening. */
  on(listener: (state: AppStateName) => void): () => void
}

type AppStateControl = { state: AppStateName; set(state: AppStateName): void }

declare module '@app/device/dev' {
  interface Dev {
    appState: AppStateControl
  }
}

const listeners = new Set<(state: AppStateName) => void>()

const control = addControl('appState', () => ({
  state: 'active',
  set(state) {
    control.state = state
    for (const listener of [...listeners]) listener(state)
  },
}))

export const appState: AppState = {
  current: () => control.state,
  on(listener) {
    listeners.add(listener)
    return () => listeners.delete(listener)
  },
}
