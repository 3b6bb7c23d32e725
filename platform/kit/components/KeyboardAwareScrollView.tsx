import type { ScrollViewProps } from 'react-native'
import { useScrollToErrors } from './FormError'
import type { Kit } from './kitProps'
import { ScrollView } from './ScrollView'

/** Needs no code for the on-screen keyboard: browsers scroll the focused field into view themselves. */
export const KeyboardAwareScrollView = ({ children, ...props }: Kit<ScrollViewProps>) => (
  <ScrollView {...props} {...useScrollToErrors(children)} />
)
