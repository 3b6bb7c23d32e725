import type { ReactNode } from 'react'

export function Carousel(_props: any): ReactNode {
  return null
}
