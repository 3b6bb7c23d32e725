import { addControl } from '@app/device/dev'
import type { ClipboardService } from './types'

export { PasteControl } from './PasteControl'
export type { ClipboardService, PasteControlProps } from './types'

type ClipboardControl = { text: string }

declare module '@app/device/dev' {
  interface Dev {
    clipboard: ClipboardControl
  }
}

const control = addControl('clipboard', () => ({ text: '' }))

export const clipboard: ClipboardService = {
  async set(text) {
    control.text = text
  },
  has: async () => control.text !== '',
  get: async () => control.text,
}
