import type { ReactNode } from 'react'

export function Spinner(_props: any): ReactNode {
  return null
}
