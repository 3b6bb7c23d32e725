import type { ReactNode } from 'react'

export interface SheetFrameProps {
  isOpen: boolean
  close: () => void
  children: ReactNode
}
