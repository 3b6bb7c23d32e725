import { useMouseDrag } from '@app/kit/components/dragWithMouse'
import { type ReactNode, useRef, useState } from 'react'
import { Animated, type LayoutChangeEvent, ScrollView, View } from 'react-native'

interface SwipeRowProps {
  children: ReactNode
  /** Buttons behind the row's right edge. */
  action: ReactNode
  actionWidth: number
}

/**
 * A row that customers pull aside to reveal buttons. It is a scroll view with two positions, so it needs no gesture library, and
 * works with finger, mouse and keyboard.
 */
export function SwipeRow({ children, action, actionWidth }: SwipeRowProps) {
  const [width, setWidth] = useState(0)
  const scroller = useRef<ScrollView>(null)
  useMouseDrag(scroller, true, (isHeld, element) => {
    // Snapping would pull the row back while it is held.
    element.style.scrollSnapType = isHeld ? 'none' : snapping.scrollSnapType
  })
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
        {/* Waits for the row's width. If the button were there earlier, browsers would scroll to it. */}
        {width > 0 && (
          <Animated.View style={{ width: actionWidth, opacity, scrollSnapAlign: 'end' } as object}>{action}</Animated.View>
        )}
      </ScrollView>
    </View>
  )
}

/** Only browsers need this. On phones, the scroll view's own props make it snap. */
const snapping = { scrollSnapType: 'x mandatory' }
