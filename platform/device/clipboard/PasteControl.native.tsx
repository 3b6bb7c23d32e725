import { ClipboardPasteButton, isPasteButtonAvailable } from 'expo-clipboard'
import type { PasteControlProps } from './types'

const displayModes: Record<string, 'labelOnly' | 'iconOnly'> = { TITLE_ONLY: 'labelOnly', ICON_ONLY: 'iconOnly' }

/** The system's own paste button, which needs no permission: iOS 16 and later, elsewhere nothing. */
export function PasteControl({ onPaste, backgroundColor, borderRadius, labelFormat = '', style }: PasteControlProps) {
  if (!isPasteButtonAvailable) return null
  return (
    <ClipboardPasteButton
      acceptedContentTypes={['plain-text']}
      backgroundColor={backgroundColor}
      // The system knows a few shapes only, no radius.
      cornerStyle={borderRadius === 0 ? 'fixed' : 'dynamic'}
      displayMode={displayModes[labelFormat] ?? 'iconAndLabel'}
      onPress={pasted => pasted.type === 'text' && onPaste(pasted.text)}
      style={[{ width: 94, height: 34 }, style]}
    />
  )
}
