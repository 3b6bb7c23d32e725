import { View } from 'react-native'
import { useBackToClose } from '../useBackToClose'
import { frameStyle, type SheetFrameProps } from './sheetFrameProps'

/**
 * Keeps screen readers inside the sheet while it is open. Hides a closed sheet from them, because it is still rendered, below the
 * screen's edge.
 */
export function SheetFrame({ isOpen, close, children }: SheetFrameProps) {
  useBackToClose(isOpen, close)
  return (
    <View
      pointerEvents="box-none"
      accessibilityElementsHidden={!isOpen}
      importantForAccessibility={isOpen ? 'auto' : 'no-hide-descendants'}
      accessibilityViewIsModal={isOpen}
      style={frameStyle}
    >
      {children}
    </View>
  )
}
