import { addControl } from '@app/device/dev'
import type { PickAnswer, PickImage } from './types'

export type { PickAnswer, Picked, PickImage, PickOptions } from './types'

type ImagePickerControl = { answer: PickAnswer }

declare module '@app/device/dev' {
  interface Dev {
    imagePicker: ImagePickerControl
  }
}

const control = addControl('imagePicker', () => ({ answer: { didCancel: true } }))

export const pickImage: PickImage = async () => control.answer
