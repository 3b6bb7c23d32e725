import type { ReactNode } from 'react'

export function Switch(_props: any): ReactNode {
  return null
}
