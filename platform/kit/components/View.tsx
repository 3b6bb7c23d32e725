import type { ReactNode } from 'react'

export function View(_props: any): ReactNode {
  return null
}
