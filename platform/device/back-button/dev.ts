import { addControl } from '@app/device/dev'
import { addHandler, addOnTop, pressBack } from './handlers'

/** Returns true if it has handled the press of the back button. Then no other handler is called. */
export type BackHandler = () => boolean

export type BackButton = {
  /** Adds a handler. The one added last is called first. Returns a function that removes the handler. */
  on(handler: BackHandler): () => void
  /** Adds a dialog's handler. It is always called before the screens' handlers. */
  onTop(handler: BackHandler): () => void
  exitApp(): void
}

type BackButtonControl = {
  /** Simulates a press of the back button. Returns whether a handler has handled the press. */
  press(): boolean
  /** How often `exitApp` was called. */
  exits: number
}

declare module '@app/device/dev' {
  interface Dev {
    backButton: BackButtonControl
  }
}

const control = addControl('backButton', () => ({ press: pressBack, exits: 0 }))

export const backButton: BackButton = {
  on: addHandler,
  onTop: addOnTop,
  exitApp() {
    control.exits += 1
  },
}
