import type { ReactNode } from 'react'

export function GridRow(_props: any): ReactNode {
  return null
}
