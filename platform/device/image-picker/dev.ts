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

/** The picture of a picker during which the system has ended the app; the app started anew asks for it once. */
export type LostPicture = (options: PickOptions) => Promise<Picked | undefined>

/** `lost`: what the system has kept. */
type ImagePickerControl = { answer: PickAnswer; lost?: Picked }

declare module '@app/device/dev' {
  interface Dev {
    imagePicker: ImagePickerControl
  }
}

const control = addControl('imagePicker', () => ({ answer: { didCancel: true } }))

export const pickImage: PickImage = async () => control.answer
export const lostPicture: LostPicture = async () => control.lost
