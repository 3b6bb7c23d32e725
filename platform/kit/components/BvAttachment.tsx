import type { ReactNode } from 'react'

export function BvAttachment(_props: any): ReactNode {
  return null
}
