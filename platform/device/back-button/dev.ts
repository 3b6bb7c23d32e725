import { addControl } from '@app/device/dev'
import { addHandler, addOnTop, pressBack } from './handlers'

/** Answers true when it took the press. */
export type BackHandler = () => boolean

export type BackButton = {
  /** The latest handler is asked first; the result takes the handler away. */
  on(handler: BackHandler): () => void
  /** For what lies above the screens: asked before them, also when one of them asks for the button later. */
  onTop(handler: BackHandler): () => void
  exitApp(): void
}

type BackButtonControl = {
  /** Whether a handler took the press. */
  press(): boolean
  /** How often the app was left. */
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
