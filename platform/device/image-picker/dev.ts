import { addControl } from '@app/device/dev'

export type Picked = {
  uri: string
  width: number
  height: number
  fileName: string
  type: string
  fileSize: number
  /** Has no "data:…" prefix. */
  base64?: string
}

/** Larger pictures are scaled down to the maximum size. `quality` is from 0 to 1. */
export type PickOptions = { maxWidth: number; maxHeight: number; quality?: number; base64?: boolean; allowsEditing?: boolean }

export type PickAnswer = { didCancel: true } | { errorCode: 'permission' | 'others' } | { assets: Picked[] }

export type PickImage = (from: 'camera' | 'library', options: PickOptions) => Promise<PickAnswer>

/** Returns the picture if the system has ended the app while the picker was open. Call it once after the restart. */
export type LostPicture = (options: PickOptions) => Promise<Picked | undefined>

/** `lost` is the picture that the system has kept. */
type ImagePickerControl = { answer: PickAnswer; lost?: Picked }

declare module '@app/device/dev' {
  interface Dev {
    imagePicker: ImagePickerControl
  }
}

const control = addControl('imagePicker', () => ({ answer: { didCancel: true } }))

export const pickImage: PickImage = async () => control.answer
export const lostPicture: LostPicture = async () => control.lost
