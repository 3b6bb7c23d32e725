import type { ReactNode } from 'react'

export function AnimatedText(_props: any): ReactNode {
  return null
}
