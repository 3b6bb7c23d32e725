import { type ReactNode, useEffect, useRef, useState } from 'react'
import { type GestureResponderEvent, Platform, View, type ViewStyle } from 'react-native'
import { buttonNames } from './buttonNames'
import { isPageZoomed } from './pageZoom'

const doubleTapPause = 250

/**
 * Lets customers zoom the child with two fingers or a double tap. Calls `onTap` for single taps. A gesture library would add 50 %
 * to the code that browsers load at the start.
 */
export function ZoomArea({ onTap, children }: { onTap: () => void; children: ReactNode }) {
  const [place, setPlace] = useState(unzoomed)
  const start = useRef<{ place: Place; points: Point[]; moved: boolean }>(undefined)
  const tap = useRef<ReturnType<typeof setTimeout>>(undefined)
  // `none` keeps browsers from zooming the whole page as well. If customers have already done that, they must be able to undo it.
  const [touchAction] = useState(() => (isPageZoomed() ? 'auto' : 'none'))
  useEffect(() => () => clearTimeout(tap.current), [])

  const begin = (event: GestureResponderEvent, moved: boolean) => {
    start.current = { place, points: pointsOf(event), moved }
  }
  const move = (event: GestureResponderEvent) => {
    const points = pointsOf(event)
    const from = start.current
    // When a finger is added or lifted, a new movement starts from the current position.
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
      {...(Platform.OS === 'ios' && forVoiceOver(onTap))}
      style={{ flex: 1, overflow: 'hidden', touchAction } as ViewStyle}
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

/** iPhones have no back button, so customers with VoiceOver need a button that closes the picture. */
const forVoiceOver = (close: () => void) => ({
  accessible: true,
  accessibilityRole: 'button' as const,
  accessibilityLabel: buttonNames.close(),
  onAccessibilityTap: close,
  onAccessibilityEscape: close,
})

const pointsOf = ({ nativeEvent }: GestureResponderEvent): Point[] =>
  nativeEvent.touches.length ? nativeEvent.touches.map(({ pageX, pageY }) => ({ pageX, pageY })) : [nativeEvent]

export interface Place {
  scale: number
  x: number
  y: number
}

export interface Point {
  pageX: number
  pageY: number
}

export const unzoomed: Place = { scale: 1, x: 0, y: 0 }

const largest = 5

/** Zooms in, or back to normal size if already zoomed. */
const doubleTapped = (place: Place): Place => (place.scale > 1 ? unzoomed : { scale: 2.5, x: 0, y: 0 })

/** Returns the picture's new zoom and position. Two fingers zoom the picture, one finger moves it while it is zoomed. */
export function follow(place: Place, from: Point[], to: Point[]): Place {
  const scale = to.length > 1 && from.length > 1 ? place.scale * (distance(to) / distance(from)) : place.scale
  const bounded = Math.min(largest, Math.max(1, scale))
  if (bounded === 1) return unzoomed
  const start = middle(from)
  const end = middle(to)
  return { scale: bounded, x: place.x + end.pageX - start.pageX, y: place.y + end.pageY - start.pageY }
}

const distance = ([a, b]: Point[]) => Math.max(1, Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY))

const middle = (points: Point[]): Point => ({
  pageX: points.reduce((sum, point) => sum + point.pageX, 0) / points.length,
  pageY: points.reduce((sum, point) => sum + point.pageY, 0) / points.length,
})
