import type { ReactNode } from 'react'

/** Does nothing in browsers, which keep the focused field visible themselves. */
export const KeyboardSupport = ({ children }: { children: ReactNode }): ReactNode => children
