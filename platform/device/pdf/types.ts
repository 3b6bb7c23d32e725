import type { Rights } from '@app/device/web-view'
import type { StyleProp, ViewStyle } from 'react-native'

export type PdfViewProps = {
  /** A web address, or the address of a file that the app has stored. */
  uri: string
  /** What a page at a web address may do. Files that the app has stored don't need any rights. */
  rights?: Rights
  /** Called with the loaded part of the file, from 0 to 1. */
  onProgress?(part: number): void
  onError?(): void
  onLink?(url: string): void
  style?: StyleProp<ViewStyle>
  testID?: string
}
