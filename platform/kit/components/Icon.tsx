import type { ReactNode } from 'react'

export function Icon(_props: any): ReactNode {
  return null
}
