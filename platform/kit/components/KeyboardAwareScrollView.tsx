import type { ScrollViewProps } from 'react-native'
import type { Kit } from './kitProps'
import { useMarkedPlaces } from './MarkedPlace'
import { ScrollView } from './ScrollView'

/** The browser itself brings a focused field into view. */
export const KeyboardAwareScrollView = ({ children, ...props }: Kit<ScrollViewProps>) => (
  <ScrollView keyboardShouldPersistTaps="handled" {...props} {...useMarkedPlaces(children)} />
)
