import type { ReactNode } from 'react'

export function ShimmerPlaceholder(_props: any): ReactNode {
  return null
}
