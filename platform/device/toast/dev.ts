import { addControl } from '@app/device/dev'
import type { ReactElement } from 'react'

export { ToastHost, toast } from './toast'

export type ToastOptions = {
  id: string
  /** Decides which component shows the toast. It is a name in the `types` of `ToastHost`. */
  type: string
  /** Props for the component that shows the toast. */
  props: object
  position?: 'top' | 'bottom'
  visibilityTime?: number
  autoHide?: boolean
  topOffset?: number
  bottomOffset?: number
  keyboardOffset?: number
  onShow?(): void
  onHide?(): void
  onPress?(): void
}

export type ToastTypes = Record<string, (props: any) => ReactElement | null>

/** Shows a short message in the device's own style. For one in the app's style, use `toast`. */
export type Notice = (text: string, long?: boolean) => void

type ToastControl = {
  /** The texts that `notice` has shown so far. Toasts aren't included, because tests can find them on the screen. */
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
