import { type RefObject, useRef } from 'react'
import { ScrollView as NativeScrollView, Platform, type ScrollViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { leafStyle } from '../style/leafStyle'
import { flatten } from '../style/scope'
import { useMouseDrag } from './dragWithMouse'
import type { Kit } from './kitProps'

export const ScrollView = bindStyle('brivola.ui.ScrollView')<Kit<ScrollViewProps>>(props => {
  const ownRef = useRef<NativeScrollView>(null)
  const view = (props.ref as RefObject<NativeScrollView | null> | undefined) ?? ownRef
  useMouseDrag(view, Boolean(props.horizontal))
  return <NativeScrollView {...scrolling(props)} ref={view} />
})

/** Without these insets, iOS sometimes draws the scroll bar in the middle of the screen. */
const indicatorInsets = Platform.OS === 'ios' ? { scrollIndicatorInsets: { right: 1 } } : undefined

/** Moves the alignment of the children from `style` to `contentContainerStyle`, because scroll views ignore it in `style`. */
export function scrolling<Props extends Kit<ScrollViewProps>>({ style, styleName, contentContainerStyle, ...props }: Props) {
  const { alignItems, justifyContent, ...frame } = leafStyle(style)
  const content = flatten(contentContainerStyle)
  return {
    ...indicatorInsets,
    // By default, the first tap on a phone would only close the on-screen keyboard.
    keyboardShouldPersistTaps: 'handled' as const,
    ...props,
    style: frame,
    contentContainerStyle: [{ alignItems, justifyContent }, content && leafStyle(content)],
  }
}
