import type { ReactNode } from 'react'

export function Row(_props: any): ReactNode {
  return null
}
