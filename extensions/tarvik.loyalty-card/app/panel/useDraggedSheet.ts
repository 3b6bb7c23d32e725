import { platform } from '@app/device/platform'
import { useReducedMotion } from '@app/device/reduced-motion'
import { type RefObject, useLayoutEffect, useRef, useState } from 'react'
import { Animated, PanResponder } from 'react-native'
import type { Size } from '../card/cardDefinition'

/** In px. Shorter movements count as taps. */
const DRAG_STARTS_AT = 8
const HIGHEST = -500

/** Returns a sheet that can be dragged up and down, and that ends up open or closed. */
export function useDraggedSheet(geometry: PanelGeometry) {
  const [isOpen, setOpen] = useState(false)
  const surroundings = useRef({ geometry, hasReducedMotion: false })
  surroundings.current = { geometry, hasReducedMotion: useReducedMotion() }
  const [sheet] = useState(() => createSheet(surroundings, setOpen))
  // Moves the sheet to its new place when the phone is rotated.
  useLayoutEffect(() => sheet.stay(geometry), [sheet, geometry])
  return { isOpen, ...sheet }
}

type Surroundings = RefObject<{ geometry: PanelGeometry; hasReducedMotion: boolean }>

function createSheet(surroundings: Surroundings, setOpen: (isOpen: boolean) => void) {
  const place = () => surroundings.current.geometry
  let isOpen = false
  // Stores the position, because it can't be read from an animated value.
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
    if (surroundings.current.hasReducedMotion) stay()
    else Animated.spring(top, { toValue: opens ? place().open : place().closed, bounciness: 0, useNativeDriver: false }).start()
  }
  const { panHandlers } = PanResponder.create({
    // In browsers, two fingers zoom the page.
    onMoveShouldSetPanResponder: (_, { dx, dy, numberActiveTouches }) =>
      (!platform.browser || numberActiveTouches === 1) && Math.abs(dy) > DRAG_STARTS_AT && Math.abs(dy) > Math.abs(dx),
    onPanResponderGrant: () => {
      top.stopAnimation()
      start = position
    },
    onPanResponderMove: (_, { dy }) => top.setValue(Math.max(HIGHEST, start + dy)),
    onPanResponderRelease: (_, { vy }) => snap(restsOpen(position, vy, place())),
    onPanResponderTerminate: () => snap(restsOpen(position, 0, place())),
  })
  const open = () => snap(true)
  const close = () => snap(false)
  return { top, panHandlers, open, close, stay }
}

/** The proportions of an upright card. */
const HEIGHT_BY_WIDTH = 5 / 3
const SIDES = 40
const HEADER_AND_FOOTER = 140
/** Minimum width of the card. On a narrower card, the texts would cover the code. */
const NARROWEST_CARD = 200
/** Height of the app's header and tab bar. */
const BARS = 75
const BELOW_THE_SCREEN = 300
/** Scanners can't read a smaller card. */
const SMALLEST_CARD = 90
/** Margins around a landscape card: above and below for the app's bars, on the left and right for the close button. */
const [ABOVE_AND_BELOW, LEFT_AND_RIGHT] = [156, 140]

interface PanelGeometry {
  /** The card's size before `scale` shrinks it to fit the screen. */
  card: Size
  scale: number
  /** Whether the card is shown in landscape, because an upright card would be too small for scanners. */
  isLandscape: boolean
  /** The size that the card has on the screen. */
  box: Size
  /** Positions of the sheet's top edge when open and when closed. */
  open: number
  closed: number
}

export function layOutPanel(window: Size): PanelGeometry {
  const usable = window.height - BARS
  const upright = Math.min(window.width - SIDES, (usable - HEADER_AND_FOOTER) / HEIGHT_BY_WIDTH)
  const landscape = Math.min(window.height - ABOVE_AND_BELOW, (window.width - LEFT_AND_RIGHT) / HEIGHT_BY_WIDTH)
  const isLandscape = upright < NARROWEST_CARD && landscape > upright
  const width = Math.max(SMALLEST_CARD, isLandscape ? landscape : upright)
  const height = width * HEIGHT_BY_WIDTH
  const drawn = Math.max(width, NARROWEST_CARD)
  return {
    card: { width: drawn, height: drawn * HEIGHT_BY_WIDTH },
    scale: width / drawn,
    isLandscape,
    box: isLandscape ? { width: height, height: width } : { width, height },
    open: 10,
    closed: usable + BELOW_THE_SCREEN,
  }
}

/**
 * Returns whether the sheet opens when the customer releases it. After a quick movement, the direction decides. Otherwise, the
 * sheet stays open if more than half of it is visible.
 */
function restsOpen(position: number, speed: number, { open, closed }: PanelGeometry): boolean {
  if (Math.abs(speed) > 0.5) return speed < 0
  return position - open < closed - BELOW_THE_SCREEN - position
}
