import type { ReactNode } from 'react'

export function Lightbox(_props: any): ReactNode {
  return null
}
