import { addControl } from '@app/device/dev'
import { addHandler, pressBack } from './handlers'
import type { BackButton } from './types'

export type { BackButton } from './types'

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
