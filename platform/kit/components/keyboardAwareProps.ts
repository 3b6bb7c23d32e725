import type { ScrollViewProps } from 'react-native'
import type { Kit } from './kitProps'

export type KeyboardAwareScrollViewProps = Kit<ScrollViewProps> & {
  /** Free space between the focused field and the keyboard. */
  extraHeight?: number
  /** Off: the content stands still and moves only as far as the keyboard makes it. */
  scrolls?: boolean
}
