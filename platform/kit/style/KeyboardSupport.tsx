import type { ReactNode } from 'react'

/** The browser keeps the focused field in view by itself. */
export const KeyboardSupport = ({ children }: { children: ReactNode }): ReactNode => children
