import { addControl } from '@app/device/dev'
import { addHandler, addOnTop, pressBack } from './handlers'

/** Returns true if it has handled the press. */
export type BackHandler = () => boolean

export type BackButton = {
  /** The latest handler is called first. Returns a function that removes the handler. */
  on(handler: BackHandler): () => void
  /** Adds the handler of a dialog. It is called before the handlers of screens, even later ones. */
  onTop(handler: BackHandler): () => void
  exitApp(): void
}

type BackButtonControl = {
  /** Presses the back button. Returns whether a handler has handled it. */
  press(): boolean
  /** How often the app was exited. */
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
