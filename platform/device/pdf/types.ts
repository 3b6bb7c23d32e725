import type { Rights } from '@app/device/web-view'
import type { StyleProp, ViewStyle } from 'react-native'

export type PdfViewProps = {
  /** A web address, or a file stored by the app. */
  uri: string
  /** Not needed for files stored by the app. */
  rights?: Rights
  /** From 0 to 1. */
  onProgress?(part: number): void
  onError?(): void
  onLink?(url: string): void
  style?: StyleProp<ViewStyle>
  testID?: string
}
