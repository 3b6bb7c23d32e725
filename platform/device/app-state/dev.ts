import { addControl } from '@app/device/dev'

export type AppStateName = 'active' | 'inactive' | 'background'

/** Reports whether the app is in the foreground. In browsers, a hidden page counts as "background". */
export type AppState = {
  current(): AppStateName
  /** Returns a function that removes the listener. */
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
