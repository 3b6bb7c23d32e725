import type { Rights } from '@app/device/web-view'
import type { StyleProp, ViewStyle } from 'react-native'

export type PdfViewProps = {
  /** A web address, or a file that the app keeps. */
  uri: string
  /** Files that the app keeps need none. */
  rights?: Rights
  /** From 0 to 1. */
  onProgress?(part: number): void
  onError?(): void
  onLink?(url: string): void
  style?: StyleProp<ViewStyle>
  testID?: string
}
