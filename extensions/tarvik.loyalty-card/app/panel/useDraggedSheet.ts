import { useState } from 'react'
import { Animated, PanResponder } from 'react-native'
import { findRest, isPanelOpen, type PanelGeometry } from './panelGeometry'

/** Shorter ways of the finger are taps. */
const DRAG_STARTS_AT = 8
const HIGHEST = -500

/** A sheet that a finger moves up and down and that comes to rest open or closed. */
export function useDraggedSheet(geometry: PanelGeometry) {
  const [isOpen, setOpen] = useState(false)
  const [sheet] = useState(() => createSheet(geometry, setOpen))
  return { isOpen, ...sheet }
}

function createSheet(geometry: PanelGeometry, setOpen: (isOpen: boolean) => void) {
  const top = new Animated.Value(geometry.closed)
  // The animated value doesn't tell where it is.
  let position = geometry.closed
  let start = 0
  top.addListener(({ value }) => {
    position = value
  })
  function snapTo(rest: number) {
    setOpen(rest === geometry.open)
    Animated.spring(top, { toValue: rest, bounciness: 0, useNativeDriver: false }).start()
  }
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dy) > DRAG_STARTS_AT && Math.abs(dy) > Math.abs(dx),
    onPanResponderGrant: () => {
      top.stopAnimation()
      start = position
    },
    onPanResponderMove: (_, { dy }) => top.setValue(Math.max(HIGHEST, start + dy)),
    onPanResponderRelease: (_, { vy }) => snapTo(findRest(position, vy, geometry)),
    onPanResponderTerminate: () => snapTo(findRest(position, 0, geometry)),
  })
  const toggle = () => snapTo(isPanelOpen(position, geometry) ? geometry.closed : geometry.open)
  return { top, panHandlers, toggle }
}
