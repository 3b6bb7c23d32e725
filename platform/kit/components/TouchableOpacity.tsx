import type { ReactNode } from 'react'

export function TouchableOpacity(_props: any): ReactNode {
  return null
}
