import type { ReactNode } from 'react'

/** Not needed: browsers keep the focused field in view themselves. */
export const KeyboardSupport = ({ children }: { children: ReactNode }): ReactNode => children
