import { addControl } from '@app/device/dev'
import type { ReactElement } from 'react'

export { ToastHost, toast } from './toast'

export type ToastOptions = {
  id: string
  /** One of the names that `ToastHost` was given. */
  type: string
  /** What the component of that type draws. */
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

/** A short message that goes by itself, without buttons or waiting. */
export type Notice = (text: string, long?: boolean) => void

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
