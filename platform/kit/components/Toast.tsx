import type { ReactNode } from 'react'

export function Toast(_props: any): ReactNode {
  return null
}
