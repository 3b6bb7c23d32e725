import { addControl } from '@app/device/dev'
import type { StyleProp, ViewStyle } from 'react-native'

export type ClipboardService = {
  set(text: string): Promise<void>
  has(): Promise<boolean>
  /** The text, or an empty one: iOS and browsers ask the customer first, and he may refuse. */
  get(): Promise<string>
}

export type PasteControlProps = {
  onPaste(text: string): void
  backgroundColor?: string
  borderRadius?: number
  /** "TITLE_ONLY", "ICON_ONLY", else both. */
  labelFormat?: string
  style?: StyleProp<ViewStyle>
}

type ClipboardControl = { text: string }

declare module '@app/device/dev' {
  interface Dev {
    clipboard: ClipboardControl
  }
}

const control = addControl('clipboard', () => ({ text: '' }))

export const clipboard: ClipboardService = {
  async set(text) {
    control.text = text
  },
  has: async () => control.text !== '',
  get: async () => control.text,
}

export const PasteControl = (_props: PasteControlProps) => null
