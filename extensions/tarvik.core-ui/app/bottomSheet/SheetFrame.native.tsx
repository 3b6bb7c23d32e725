import type { SheetFrameProps } from './sheetFrameProps'

/** Phones have no keyboard to keep. */
export const SheetFrame = ({ children }: SheetFrameProps) => children
