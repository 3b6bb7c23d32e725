import type { ReactNode } from 'react'

const context: Record<string, any> = {}

/** Hands its child function what extensions publish for every screen. None publishes anything, so the record is empty. */
export function AppContextProvider({ children }: { children: (context: Record<string, any>) => ReactNode }): ReactNode {
  return children(context)
}
