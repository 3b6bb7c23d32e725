import type { ReactNode } from 'react'

export function Card(_props: any): ReactNode {
  return null
}
