import type { ReactNode } from 'react'

export function ScrollView(_props: any): ReactNode {
  return null
}
