import { addControl } from '@app/device/dev'
import { addHandler, pressBack } from './handlers'

/** Answers true when it took the press. */
export type BackHandler = () => boolean

export type BackButton = {
  /** The latest handler is asked first; the result takes the handler away. */
  on(handler: BackHandler): () => void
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
  exitApp() {
    control.exits += 1
  },
}
