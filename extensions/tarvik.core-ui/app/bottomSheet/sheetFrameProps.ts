import type { ReactNode } from 'react'

export interface SheetFrameProps {
  isOpen: boolean
  close: () => void
  /** Of the layer among what else the screen holds. */
  zIndex?: number
  children: ReactNode
}
