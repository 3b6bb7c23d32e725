import type { Size } from '../card/layOutCard'

/** The card's shape, upright. */
const HEIGHT_BY_WIDTH = 5 / 3
const SIDES = 40
const HEADER_AND_FOOTER = 140
/** The app's own bars. */
const BARS = 75
const BELOW_THE_SCREEN = 300
const TOLERANCE = 20

export interface PanelGeometry {
  /** The largest card that fits. */
  card: Size
  /** Where the sheet's top edge rests. */
  open: number
  closed: number
}

export function layOutPanel(window: Size): PanelGeometry {
  const usable = window.height - BARS
  const width = window.width - SIDES
  const height = usable - HEADER_AND_FOOTER
  const isNarrow = height / width > HEIGHT_BY_WIDTH
  const card = isNarrow ? { width, height: width * HEIGHT_BY_WIDTH } : { width: height / HEIGHT_BY_WIDTH, height }
  return { card, open: 10, closed: usable + BELOW_THE_SCREEN }
}

/** A sheet that has been dragged nearly all the way down counts as closed. */
export const isPanelOpen = (position: number, { closed }: PanelGeometry) =>
  position !== 0 && Math.abs(position - closed) >= TOLERANCE

/** The resting place that the sheet goes to when a finger lets it go; a throw decides over the nearer one. */
export function findRest(position: number, speed: number, { open, closed }: PanelGeometry): number {
  if (Math.abs(speed) > 0.5) return speed > 0 ? closed : open
  return position - open < closed - position ? open : closed
}
