import { View } from 'react-native'
import { useBackToClose } from '../useBackToClose'
import { frameStyle, type SheetFrameProps } from './sheetFrameProps'

/**
 * Hides a closed sheet from screen readers, because it is still rendered, below the screen's edge. Keeps screen readers inside an
 * open sheet.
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
