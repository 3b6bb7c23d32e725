import type { ReactNode } from 'react'

export function ShareButton(_props: any): ReactNode {
  return null
}
