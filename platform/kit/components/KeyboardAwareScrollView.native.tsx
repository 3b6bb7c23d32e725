import { type RefObject, useContext, useEffect, useState } from 'react'
import { Dimensions, ScrollView as NativeScrollView, type ScrollViewProps } from 'react-native'
import { bindStyle } from '../style/bindStyle'
import { KeyboardAvoided } from './KeyboardAvoided'
import { useKeyboardHeight } from './keyboard'
import type { Kit } from './kitProps'
import { useMarkedPlaces } from './MarkedPlace'
import { scrolling } from './ScrollView'

/** Keeps the focused field above the keyboard. */
export const KeyboardAwareScrollView = bindStyle('brivola.ui.ScrollView')<Kit<ScrollViewProps>>(({ children, ...props }) => {
  const content = useMarkedPlaces(children)
  const isAvoided = useContext(KeyboardAvoided)
  const covered = useCoveredPart(content.ref)
  const { style, ...others } = scrolling(props)
  return (
    <NativeScrollView
      automaticallyAdjustKeyboardInsets={!isAvoided}
      keyboardShouldPersistTaps="handled"
      {...others}
      {...content}
      // Android brings the focused field into what is left of its scroll view.
      style={[style, !isAvoided && covered > 0 && { marginBottom: covered }]}
    />
  )
})

function useCoveredPart(view: RefObject<NativeScrollView | null>): number {
  const [covered, setCovered] = useState(0)
  const height = useKeyboardHeight()
  useEffect(() => {
    if (!height) return setCovered(0)
    const top = Dimensions.get('screen').height - height
    // What was covered before is not part of the frame now.
    const host = view.current?.getNativeScrollRef()
    host?.measureInWindow((_x, y, _width, frame) => setCovered(before => Math.max(0, y + frame + before - top)))
  }, [height, view])
  return covered
}
