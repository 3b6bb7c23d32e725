import type { ReactNode, Ref } from 'react'

/** Every kit component takes the properties of the React Native component it draws, any style record, and style names. */
export type Kit<Props> = Omit<Props, 'style' | 'ref'> & {
  /** Inside a bound component always one plain record. */
  style?: any
  /** Names of variants of the style entry, separated by blanks. */
  styleName?: string
  children?: ReactNode
  ref?: Ref<any>
}
