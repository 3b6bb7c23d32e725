import type { ReactNode } from 'react'

export function Image(_props: any): ReactNode {
  return null
}
