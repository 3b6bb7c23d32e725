import { appState } from '@app/device/app-state'

/** Resolves when the customer is back in the app. */
export const customerReturns = () =>
  new Promise<void>(resolve => {
    const stopListening = appState.on(state => {
      if (state !== 'active') return
      stopListening()
      resolve()
    })
  })
