import type { ReactNode } from 'react'

export function Screen(_props: any): ReactNode {
  return null
}
