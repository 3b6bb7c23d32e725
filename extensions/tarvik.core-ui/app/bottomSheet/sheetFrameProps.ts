import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

export interface SheetFrameProps {
  isOpen: boolean
  /** On Android, screen readers say this when the sheet opens. */
  title?: string
  close: () => void
  children: ReactNode
}

/** Puts the sheet on top of everything else on the screen, such as the button that opens it. */
export const frameStyle = { ...StyleSheet.absoluteFill, zIndex: 999 }
