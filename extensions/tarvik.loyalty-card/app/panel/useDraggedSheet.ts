import { useReducedMotion } from '@app/device/reduced-motion'
import { type RefObject, useRef, useState } from 'react'
import { Animated, PanResponder } from 'react-native'
import type { Size } from '../card/cardDefinition'

/** Shorter ways of the finger are taps. */
const DRAG_STARTS_AT = 8
const HIGHEST = -500

/** A sheet that a finger moves up and down and that comes to rest open or closed. */
export function useDraggedSheet(geometry: PanelGeometry) {
  const [isOpen, setOpen] = useState(false)
  const isCalm = useRef(false)
  isCalm.current = useReducedMotion()
  const [sheet] = useState(() => createSheet(geometry, setOpen, isCalm))
  return { isOpen, ...sheet }
}

function createSheet(geometry: PanelGeometry, setOpen: (isOpen: boolean) => void, isCalm: RefObject<boolean>) {
  const top = new Animated.Value(geometry.closed)
  // The animated value doesn't tell where it is.
  let position = geometry.closed
  let start = 0
  top.addListener(({ value }) => {
    position = value
  })
  function snapTo(rest: number) {
    setOpen(rest === geometry.open)
    if (isCalm.current) top.setValue(rest)
    else Animated.spring(top, { toValue: rest, bounciness: 0, useNativeDriver: false }).start()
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

/** The card's shape, upright. */
const HEIGHT_BY_WIDTH = 5 / 3
const SIDES = 40
const HEADER_AND_FOOTER = 140
/** Its texts have a size of their own: on a narrower card they would run into the code. */
const NARROWEST_CARD = 200
/** The app's own bars. */
const BARS = 75
const BELOW_THE_SCREEN = 300
const TOLERANCE = 20
/** A scanner could not read a smaller one. */
const SMALLEST_CARD = 90
/** With the hint on two lines. */
const ABOVE_CARD = 110

interface PanelGeometry {
  /** The largest card that fits, once it is drawn at this scale. */
  card: Size
  scale: number
  /** Of the drawn card, and what the screen leaves for it: less when a browser shows the page several times as large. */
  height: number
  room: number
  /** Where the sheet's top edge rests. */
  open: number
  closed: number
}

export function layOutPanel(window: Size): PanelGeometry {
  const usable = window.height - BARS
  const width = window.width - SIDES
  const height = usable - HEADER_AND_FOOTER
  const fitting = Math.max(SMALLEST_CARD, Math.min(width, height / HEIGHT_BY_WIDTH))
  const drawn = Math.max(fitting, NARROWEST_CARD)
  const card = { width: drawn, height: drawn * HEIGHT_BY_WIDTH }
  const sizes = { card, scale: fitting / drawn, height: fitting * HEIGHT_BY_WIDTH, room: usable - ABOVE_CARD }
  return { ...sizes, open: 10, closed: usable + BELOW_THE_SCREEN }
}

/** A sheet that has been dragged nearly all the way down counts as closed. */
const isPanelOpen = (position: number, { closed }: PanelGeometry) => position !== 0 && Math.abs(position - closed) >= TOLERANCE

/** The resting place that the sheet goes to when a finger lets it go; a throw decides over the nearer one. */
function findRest(position: number, speed: number, { open, closed }: PanelGeometry): number {
  if (Math.abs(speed) > 0.5) return speed > 0 ? closed : open
  return position - open < closed - position ? open : closed
}
