import type { ScrollViewProps } from 'react-native'
import type { Kit } from './kitProps'
import { useMarkedPlaces } from './MarkedPlace'
import { ScrollView } from './ScrollView'

/** Browsers scroll focused fields into view by themselves. */
export const KeyboardAwareScrollView = ({ children, ...props }: Kit<ScrollViewProps>) => (
  <ScrollView keyboardShouldPersistTaps="handled" {...props} {...useMarkedPlaces(children)} />
)
