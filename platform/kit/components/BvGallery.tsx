import type { ReactNode } from 'react'

export function BvGallery(_props: any): ReactNode {
  return null
}
