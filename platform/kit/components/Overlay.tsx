import type { ReactNode } from 'react'

export function Overlay(_props: any): ReactNode {
  return null
}
