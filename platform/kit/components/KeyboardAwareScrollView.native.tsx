import { ScrollView as NativeScrollView, type ScrollViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { useScrollToErrors } from './FormError'
import { useKeyboardRoom } from './keyboard'
import type { Kit } from './kitProps'
import { scrolling } from './ScrollView'

export const KeyboardAwareScrollView = bindStyle('brivola.ui.ScrollView')<Kit<ScrollViewProps>>(({ children, ...props }) => {
  const content = useScrollToErrors(children)
  const { frame, ...room } = useKeyboardRoom(content.ref)
  const { style, ...others } = scrolling(props)
  return <NativeScrollView {...room} {...others} {...content} style={[style, frame]} />
})
