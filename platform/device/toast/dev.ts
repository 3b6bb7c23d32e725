import { addControl } from '@app/device/dev'
import type { Notice } from './types'

export { ToastHost, toast } from './toast'
export type { ToastOptions, ToastTypes } from './types'

type ToastControl = {
  /** The texts of the notices so far. Toasts are drawn by their host, as in the app. */
  notices: string[]
}

declare module '@app/device/dev' {
  interface Dev {
    toast: ToastControl
  }
}

const control = addControl('toast', () => ({ notices: [] }))

export const notice: Notice = text => {
  control.notices.push(text)
}
