import { type ReactNode, useEffect, useRef, useState } from 'react'
import { type GestureResponderEvent, View } from 'react-native'
import { doubleTapped, follow, type Place, type Point, unzoomed } from './zooming'

const doubleTapPause = 250

/**
 * Enlarges its child by pinching and by a double tap, and reports a single tap. It goes by plain touches: a gesture
 * library would make the browser's first load half as heavy again.
 */
export function ZoomArea({ onTap, children }: { onTap: () => void; children: ReactNode }) {
  const [place, setPlace] = useState(unzoomed)
  const start = useRef<{ place: Place; points: Point[]; moved: boolean }>(undefined)
  const tap = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(tap.current), [])

  const begin = (event: GestureResponderEvent, moved: boolean) => {
    start.current = { place, points: pointsOf(event), moved }
  }
  const move = (event: GestureResponderEvent) => {
    const points = pointsOf(event)
    const from = start.current
    // A finger more or less begins a new movement from where the picture is now.
    if (from?.points.length !== points.length) return begin(event, true)
    from.moved ||= Math.hypot(points[0].pageX - from.points[0].pageX, points[0].pageY - from.points[0].pageY) > 8
    if (from.moved) setPlace(follow(from.place, from.points, points))
  }
  const end = () => {
    if (start.current?.moved) return
    if (tap.current) {
      clearTimeout(tap.current)
      tap.current = undefined
      setPlace(doubleTapped)
      return
    }
    tap.current = setTimeout(onTap, doubleTapPause)
  }
  return (
    <View
      testID="lightbox.open"
      style={{ flex: 1, overflow: 'hidden' }}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={event => begin(event, false)}
      onResponderMove={move}
      onResponderRelease={end}
    >
      <View style={{ flex: 1, transform: [{ translateX: place.x }, { translateY: place.y }, { scale: place.scale }] }}>
        {children}
      </View>
    </View>
  )
}

const pointsOf = ({ nativeEvent }: GestureResponderEvent): Point[] =>
  nativeEvent.touches.length ? nativeEvent.touches.map(({ pageX, pageY }) => ({ pageX, pageY })) : [nativeEvent]
