import type { CardPosition } from './definition'

export interface Size {
  width: number
  height: number
}

/** The area that the elements are placed in, and how it comes to fill an upright box: a landscape card is turned on its side. */
export function layOutCard(box: Size, orientation = 'landscape') {
  if (orientation !== 'landscape') return { area: box, transform: undefined }
  const area = { width: box.width, height: (box.width * box.width) / box.height }
  const down = (box.height - area.height) / 2
  return { area, transform: [{ translateY: down }, { rotate: '90deg' }, { scale: box.height / box.width }] }
}

/** Without a width an element is as wide as it is high. */
export function placeOnCard({ x = 0, y = 0, width = 0, height = 0 }: CardPosition = {}, area: Size) {
  const high = (area.height * height) / 100
  return {
    position: 'absolute' as const,
    top: (area.height * y) / 100,
    left: (area.width * x) / 100,
    width: (area.width * width) / 100 || high,
    height: high,
  }
}
