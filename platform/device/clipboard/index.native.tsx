import * as System from 'expo-clipboard'
import type { ClipboardService, PasteControlProps } from './dev'

export type { ClipboardService, PasteControlProps } from './dev'

export const clipboard: ClipboardService = {
  async set(text) {
    await System.setStringAsync(text)
  },
  has: () => System.hasStringAsync().catch(() => false),
  get: () => System.getStringAsync().catch(() => ''),
}

const displayModes: Record<string, 'labelOnly' | 'iconOnly'> = { TITLE_ONLY: 'labelOnly', ICON_ONLY: 'iconOnly' }

/** The system's own paste button. With it, customers aren't asked for permission. Only exists on iOS 16 and later. */
export function PasteControl({ onPaste, backgroundColor, borderRadius, labelFormat = '', style }: PasteControlProps) {
  if (!System.isPasteButtonAvailable) return null
  return (
    <System.ClipboardPasteButton
      acceptedContentTypes={['plain-text']}
      backgroundColor={backgroundColor}
      // The system's button doesn't accept a radius, only a few shapes.
      cornerStyle={borderRadius === 0 ? 'fixed' : 'dynamic'}
      displayMode={displayModes[labelFormat] ?? 'iconAndLabel'}
      onPress={pasted => {
        if (pasted.type === 'text') onPaste(pasted.text)
      }}
      style={[{ width: 94, height: 34 }, style]}
    />
  )
}
