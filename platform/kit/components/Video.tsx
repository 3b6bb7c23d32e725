import type { ReactNode } from 'react'

export function Video(_props: any): ReactNode {
  return null
}
