import type { ReactNode } from 'react'

export function SearchField(_props: any): ReactNode {
  return null
}
