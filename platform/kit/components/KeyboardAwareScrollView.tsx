import type { ReactNode } from 'react'

export function KeyboardAwareScrollView(_props: any): ReactNode {
  return null
}
