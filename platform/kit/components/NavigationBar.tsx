import type { ReactNode } from 'react'

export function NavigationBar(_props: any): ReactNode {
  return null
}
