import type { ReactNode } from 'react'

export function ImageBackground(_props: any): ReactNode {
  return null
}
