import { addControl } from '@app/device/dev'
import type { ReactElement } from 'react'

export { ToastHost, toast } from './toast'

export type ToastOptions = {
  id: string
  /** A name in the `types` of `ToastHost`. */
  type: string
  /** Props for the type's component. */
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

/** Shows a short message without buttons, which disappears by itself. */
export type Notice = (text: string, long?: boolean) => void

type ToastControl = {
  /** The texts of all notices so far. Toasts aren't listed, because their host renders them as in the app. */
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
