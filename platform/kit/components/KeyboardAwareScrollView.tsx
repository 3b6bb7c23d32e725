import { useMarkedPlaces } from './MarkedPlace'
import type { KeyboardAwareScrollViewProps } from './ScrollView'
import { ScrollView } from './ScrollView'

/** The browser itself brings a focused field into view. Content higher than its window has to scroll in any case. */
export const KeyboardAwareScrollView = ({ extraHeight, scrolls, children, ...props }: KeyboardAwareScrollViewProps) => (
  <ScrollView keyboardShouldPersistTaps="handled" {...props} {...useMarkedPlaces(children)} />
)
