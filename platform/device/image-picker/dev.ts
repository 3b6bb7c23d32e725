import { addControl } from '@app/device/dev'

export type Picked = {
  uri: string
  width: number
  height: number
  fileName: string
  type: string
  fileSize: number
  /** Without the prefix "data:…". */
  base64?: string
}

/** The picture is made smaller to fit in, never larger. `quality` goes from 0 to 1. */
export type PickOptions = { maxWidth: number; maxHeight: number; quality?: number; base64?: boolean; allowsEditing?: boolean }

export type PickAnswer = { didCancel: true } | { errorCode: 'permission' | 'others' } | { assets: Picked[] }

export type PickImage = (from: 'camera' | 'library', options: PickOptions) => Promise<PickAnswer>

type ImagePickerControl = { answer: PickAnswer }

declare module '@app/device/dev' {
  interface Dev {
    imagePicker: ImagePickerControl
  }
}

const control = addControl('imagePicker', () => ({ answer: { didCancel: true } }))

export const pickImage: PickImage = async () => control.answer
