import type { ScrollViewProps } from 'react-native'
import type { Kit } from './kitProps'
import { useMarkedPlaces } from './MarkedPlace'
import { ScrollView } from './ScrollView'

/** Needs no code for the on-screen keyboard: browsers scroll the focused field into view themselves. */
export const KeyboardAwareScrollView = ({ children, ...props }: Kit<ScrollViewProps>) => (
  <ScrollView keyboardShouldPersistTaps="handled" {...props} {...useMarkedPlaces(children)} />
)
