import type { ReactNode } from 'react'

export function PullToRefresh(_props: any): ReactNode {
  return null
}
