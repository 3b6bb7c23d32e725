import { View } from 'react-native'
import { useBackToClose } from '../useBackToClose'
import { frameStyle, type SheetFrameProps } from './sheetFrameProps'

/** Keeps screen readers out of a closed sheet, which lies below the screen's edge, and inside an open one. */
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
