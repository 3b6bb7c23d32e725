import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/** Upright on every device. `base64` comes without the prefix "data:…". */
export type Photo = { uri: string; base64: string; width: number; height: number; exif: Record<string, unknown> }

/** `width`: the picture is made smaller to this width, never larger. `quality` goes from 0 to 1. */
export type Camera = { takePicture(options: { quality: number; width: number }): Promise<Photo> }

export type CameraViewProps = {
  /** Not active, an empty view keeps the place. */
  active: boolean
  /** Only with it the camera looks for codes; it reports one for as long as it is in view. */
  onCode?(text: string): void
  codeTypes?: string[]
  onReady?(): void
  onError?(error: Error): void
  ratio?: string
  style?: StyleProp<ViewStyle>
  ref?: Ref<Camera>
}
