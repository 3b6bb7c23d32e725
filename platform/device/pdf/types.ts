import type { StyleProp, ViewStyle } from 'react-native'

export type PdfViewProps = {
  uri: string
  /** From 0 to 1. */
  onProgress?(part: number): void
  onError?(): void
  onLink?(url: string): void
  style?: StyleProp<ViewStyle>
  testID?: string
}
