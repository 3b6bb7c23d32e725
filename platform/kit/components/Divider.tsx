import type { ReactNode } from 'react'

export function Divider(_props: any): ReactNode {
  return null
}
