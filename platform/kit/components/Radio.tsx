import type { ReactNode } from 'react'

export function Radio(_props: any): ReactNode {
  return null
}
