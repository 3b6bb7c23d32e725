import type { Rights } from '@app/device/web-view'
import type { StyleProp, ViewStyle } from 'react-native'

export type PdfViewProps = {
  /** A web address, or the address of a file that the app has stored. */
  uri: string
  /** Permissions of a web address. Files that the app has stored don't need any. */
  rights?: Rights
  /** Called with the loaded part of the file, from 0 to 1. */
  onProgress?(part: number): void
  onError?(): void
  onLink?(url: string): void
  style?: StyleProp<ViewStyle>
  testID?: string
}
