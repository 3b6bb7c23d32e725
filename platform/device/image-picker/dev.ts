import { addControl } from '@app/device/dev'

export type Picked = {
  uri: string
  width: number
  height: number
  fileName: string
  type: string
  fileSize: number
  /** The picture's data, without a "data:…" prefix. */
  base64?: string
}

/** Pictures larger than the maximum size are scaled down to it. `quality` is a number from 0 to 1. */
export type PickOptions = { maxWidth: number; maxHeight: number; quality?: number; base64?: boolean; allowsEditing?: boolean }

export type PickAnswer = { didCancel: true } | { errorCode: 'permission' | 'others' } | { assets: Picked[] }

export type PickImage = (from: 'camera' | 'library', options: PickOptions) => Promise<PickAnswer>

/**
 * Android may end the app while the customer is choosing a picture. Call this once after the next app start, to get the picture
 * that they have chosen.
 */
export type LostPicture = (options: PickOptions) => Promise<Picked | undefined>

/** For tests. `answer` is the next result of `pickImage`, or a promise of it. `lost` is the result of `lostPicture`. */
type ImagePickerControl = { answer: PickAnswer | Promise<PickAnswer>; lost?: Picked }

declare module '@app/device/dev' {
  interface Dev {
    imagePicker: ImagePickerControl
  }
}

const control = addControl('imagePicker', () => ({ answer: { didCancel: true } }))

export const pickImage: PickImage = async () => control.answer
export const lostPicture: LostPicture = async () => control.lost
