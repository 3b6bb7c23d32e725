import type { ReactNode } from 'react'

export function ProgressBar(_props: any): ReactNode {
  return null
}
