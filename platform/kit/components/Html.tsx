import type { ReactNode } from 'react'

export function Html(_props: any): ReactNode {
  return null
}
