import * as System from 'expo-clipboard'
import type { ClipboardService } from './types'

export { PasteControl } from './PasteControl'
export type { ClipboardService, PasteControlProps } from './types'

export const clipboard: ClipboardService = {
  async set(text) {
    await System.setStringAsync(text)
  },
  has: () => System.hasStringAsync().catch(() => false),
  get: () => System.getStringAsync().catch(() => ''),
}
