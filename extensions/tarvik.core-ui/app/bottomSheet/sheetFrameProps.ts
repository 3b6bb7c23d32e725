import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

export interface SheetFrameProps {
  isOpen: boolean
  close: () => void
  children: ReactNode
}

/** Above whatever else the screen holds, such as the buttons that open the sheet. */
export const frameStyle = { ...StyleSheet.absoluteFill, zIndex: 999 }
