import type { ReactNode } from 'react'

export function FormGroup(_props: any): ReactNode {
  return null
}
