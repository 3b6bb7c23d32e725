import type { ReactNode } from 'react'

export function DropDownMenu(_props: any): ReactNode {
  return null
}
