import { KeyboardAwareScrollView as AwareScrollView } from 'react-native-keyboard-controller'
import { bindStyle } from '../style/bindStyle'
import { useMarkedPlaces } from './MarkedPlace'
import type { KeyboardAwareScrollViewProps } from './ScrollView'
import { scrolling } from './ScrollView'

/** Keeps the focused field above the keyboard. */
export const KeyboardAwareScrollView = bindStyle('brivola.ui.ScrollView')<KeyboardAwareScrollViewProps>(
  ({ extraHeight = 20, scrolls = true, children, ...props }) => (
    <AwareScrollView
      keyboardShouldPersistTaps="handled"
      bottomOffset={extraHeight}
      scrollEnabled={scrolls}
      {...scrolling(props)}
      {...useMarkedPlaces(children)}
    />
  ),
)
