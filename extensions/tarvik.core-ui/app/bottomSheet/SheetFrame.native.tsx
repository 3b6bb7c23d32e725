import { StyleSheet, View } from 'react-native'
import type { SheetFrameProps } from './sheetFrameProps'

/** Keeps screen readers out of a closed sheet, which lies below the screen's edge, and inside an open one. */
export const SheetFrame = ({ isOpen, zIndex, children }: SheetFrameProps) => (
  <View
    pointerEvents="box-none"
    accessibilityElementsHidden={!isOpen}
    importantForAccessibility={isOpen ? 'auto' : 'no-hide-descendants'}
    accessibilityViewIsModal={isOpen}
    style={[StyleSheet.absoluteFill, { zIndex }]}
  >
    {children}
  </View>
)
