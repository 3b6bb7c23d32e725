import type { ReactNode } from 'react'

export function List(_props: any): ReactNode {
  return null
}
