import type { ReactNode } from 'react'

export function Tile(_props: any): ReactNode {
  return null
}
