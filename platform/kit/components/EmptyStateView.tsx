import type { ReactNode } from 'react'

export function EmptyStateView(_props: any): ReactNode {
  return null
}
