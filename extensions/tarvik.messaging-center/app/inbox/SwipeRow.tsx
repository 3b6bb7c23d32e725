import { dragWithMouse } from '@app/kit/components/dragWithMouse'
import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react'
import { Animated, type LayoutChangeEvent, ScrollView, View } from 'react-native'

interface SwipeRowProps {
  children: ReactNode
  /** Buttons behind the row's right edge. */
  action: ReactNode
  actionWidth: number
}

/** Lets a mouse drag the row. Fingers and keys scroll it without help. */
function useMouse(scroller: RefObject<ScrollView | null>) {
  useEffect(() => {
    const element: unknown = scroller.current?.getScrollableNode?.()
    // On phones there are no HTML elements.
    if (!globalThis.HTMLElement || !(element instanceof HTMLElement)) return undefined
    return dragWithMouse(element, isHeld => {
      // Snapping would pull the row back while it is held.
      element.style.scrollSnapType = isHeld ? 'none' : snapping.scrollSnapType
    })
  }, [scroller])
}

/** A row that can be pulled aside to reveal buttons. Scrolling and snapping do the work, which needs no gesture library and works with finger, mouse and keyboard. */
export function SwipeRow({ children, action, actionWidth }: SwipeRowProps) {
  const [width, setWidth] = useState(0)
  const scroller = useRef<ScrollView>(null)
  useMouse(scroller)
  const offset = useRef(new Animated.Value(0)).current
  const opacity = offset.interpolate({ inputRange: [actionWidth / 10, actionWidth], outputRange: [0, 1], extrapolate: 'clamp' })
  const measure = ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width)
  return (
    <View onLayout={measure}>
      <ScrollView
        ref={scroller}
        horizontal
        showsHorizontalScrollIndicator={false}
        snapToOffsets={[0, actionWidth]}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], { useNativeDriver: false })}
        keyboardShouldPersistTaps="handled"
        style={snapping as object}
      >
        <View style={{ width: width || '100%', scrollSnapAlign: 'start' } as object}>{children}</View>
        {/* Waits for the row's width: otherwise browsers snap to the wrong end. */}
        {width > 0 && (
          <Animated.View style={{ width: actionWidth, opacity, scrollSnapAlign: 'end' } as object}>{action}</Animated.View>
        )}
      </ScrollView>
    </View>
  )
}

/** For browsers. On phones the scroll view's own props do the snapping. */
const snapping = { scrollSnapType: 'x mandatory' }
