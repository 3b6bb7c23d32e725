import type { ReactNode } from 'react'

export function PageIndicators(_props: any): ReactNode {
  return null
}
