import type { ReactNode } from 'react'

export function ButtonGroup(_props: any): ReactNode {
  return null
}
