import type { ReactNode } from 'react'

export function ListView(_props: any): ReactNode {
  return null
}
