import type { ReactElement } from 'react'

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
