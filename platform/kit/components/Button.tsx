import type { ReactNode } from 'react'

export function Button(_props: any): ReactNode {
  return null
}
