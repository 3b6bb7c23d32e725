import { useReducedMotion } from '@app/device/reduced-motion'
import { type RefObject, useLayoutEffect, useRef, useState } from 'react'
import { Animated, PanResponder } from 'react-native'
import type { Size } from '../card/cardDefinition'

/** Shorter ways of the finger are taps. */
const DRAG_STARTS_AT = 8
const HIGHEST = -500

/** A sheet that a finger moves up and down and that comes to rest open or closed. */
export function useDraggedSheet(geometry: PanelGeometry) {
  const [isOpen, setOpen] = useState(false)
  const surroundings = useRef({ geometry, isCalm: false })
  surroundings.current = { geometry, isCalm: useReducedMotion() }
  const [sheet] = useState(() => createSheet(surroundings, setOpen))
  // A turned phone has other edges.
  useLayoutEffect(() => sheet.stay(geometry), [sheet, geometry])
  return { isOpen, ...sheet }
}

type Surroundings = RefObject<{ geometry: PanelGeometry; isCalm: boolean }>

function createSheet(surroundings: Surroundings, setOpen: (isOpen: boolean) => void) {
  const place = () => surroundings.current.geometry
  let isOpen = false
  // The animated value doesn't tell where it is.
  let position = place().closed
  let start = 0
  const top = new Animated.Value(position)
  top.addListener(({ value }) => {
    position = value
  })
  const stay = ({ open, closed } = place()) => top.setValue(isOpen ? open : closed)
  function snap(opens: boolean) {
    isOpen = opens
    setOpen(opens)
    if (surroundings.current.isCalm) stay()
    else Animated.spring(top, { toValue: opens ? place().open : place().closed, bounciness: 0, useNativeDriver: false }).start()
  }
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dy) > DRAG_STARTS_AT && Math.abs(dy) > Math.abs(dx),
    onPanResponderGrant: () => {
      top.stopAnimation()
      start = position
    },
    onPanResponderMove: (_, { dy }) => top.setValue(Math.max(HIGHEST, start + dy)),
    onPanResponderRelease: (_, { vy }) => snap(restsOpen(position, vy, place())),
    onPanResponderTerminate: () => snap(restsOpen(position, 0, place())),
  })
  const toggle = () => snap(!isPanelOpen(position, place()))
  const close = () => snap(false)
  return { top, panHandlers, toggle, close, stay }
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
/** Of a card that lies: the app's bars with a little air, and the close button with as much on the other side. */
const [ABOVE_AND_BELOW, LEFT_AND_RIGHT] = [156, 140]

interface PanelGeometry {
  /** The largest card that fits, once it is drawn at this scale. */
  card: Size
  scale: number
  /** On a phone held sideways an upright card would be too small for a scanner: it stays as it was on the phone. */
  isLying: boolean
  /** What the drawn card covers, and the height that the screen leaves for it: less when a browser shows the page several times as large. */
  box: Size
  room: number
  /** Where the sheet's top edge rests. */
  open: number
  closed: number
}

export function layOutPanel(window: Size): PanelGeometry {
  const usable = window.height - BARS
  const upright = Math.min(window.width - SIDES, (usable - HEADER_AND_FOOTER) / HEIGHT_BY_WIDTH)
  const lying = Math.min(window.height - ABOVE_AND_BELOW, (window.width - LEFT_AND_RIGHT) / HEIGHT_BY_WIDTH)
  const isLying = upright < NARROWEST_CARD && lying > upright
  const width = Math.max(SMALLEST_CARD, isLying ? lying : upright)
  const height = width * HEIGHT_BY_WIDTH
  const drawn = Math.max(width, NARROWEST_CARD)
  return {
    card: { width: drawn, height: drawn * HEIGHT_BY_WIDTH },
    scale: width / drawn,
    isLying,
    box: isLying ? { width: height, height: width } : { width, height },
    room: isLying ? width : usable - ABOVE_CARD,
    open: 10,
    closed: usable + BELOW_THE_SCREEN,
  }
}

/** A sheet that has been dragged nearly all the way down counts as closed. */
const isPanelOpen = (position: number, { closed }: PanelGeometry) => position !== 0 && Math.abs(position - closed) >= TOLERANCE

/** Where the sheet goes when a finger lets it go; a throw decides over the nearer place. */
function restsOpen(position: number, speed: number, { open, closed }: PanelGeometry): boolean {
  if (Math.abs(speed) > 0.5) return speed < 0
  return position - open < closed - position
}
