import type { ReactNode } from 'react'

export function TextInput(_props: any): ReactNode {
  return null
}
