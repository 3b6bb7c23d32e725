import { addControl } from '@app/device/dev'
import type { StyleProp, ViewStyle } from 'react-native'

export type ClipboardService = {
  set(text: string): Promise<void>
  has(): Promise<boolean>
  /** Returns the copied text, or an empty string if the customer refuses. iOS and browsers ask them first. */
  get(): Promise<string>
}

export type PasteControlProps = {
  onPaste(text: string): void
  backgroundColor?: string
  borderRadius?: number
  /** "TITLE_ONLY" or "ICON_ONLY". By default, the button shows both. */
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
