import type { CardDefinition, CardElement, ServerSettings } from '@app/settings/server'

export type { CardDefinition, CardElement }
export type CardSettings = ServerSettings['loyalty-card']
type CardFace = NonNullable<CardDefinition['front']>
type CardPosition = NonNullable<CardElement['position']>

/** The customer's first status that has a picture of its own decides. */
export function getFaceImage(front: CardFace = {}, userStatus: { id: string | number }[] = []): string {
  const { background_image: plain, background_images: special } = front
  const pictures = special?.key === 'user_status' ? (special.values ?? {}) : {}
  const status = userStatus.find(({ id }) => pictures[id])
  return (status && pictures[status.id]) || plain || ''
}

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

/** With one side only an element is a square, and without any it takes the room beside it: tills could read nothing smaller. */
export function placeOnCard({ x = 0, y = 0, width = 0, height = 0 }: CardPosition = {}, area: Size) {
  const [wide, high] = [(area.width * width) / 100, (area.height * height) / 100]
  const left = (area.width * x) / 100
  const side = wide || high || area.width - left
  return { position: 'absolute' as const, top: (area.height * y) / 100, left, width: wide || side, height: high || side }
}

/** Without a width, a barcode takes the width that the card leaves: its bars don't fit into a square. */
export const placeBarcode = ({ x = 0, width, ...position }: CardPosition = {}, area: Size) =>
  placeOnCard({ ...position, x, width: width || 100 - x }, area)
