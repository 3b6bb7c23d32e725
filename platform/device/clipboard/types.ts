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
