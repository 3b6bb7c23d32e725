import type { CardDefinition, CardElement, ServerSettings } from '@app/settings/server'
import type { UserProfile } from 'brivola.application/app/customer/types'

export type { CardDefinition, CardElement }
export type CardSettings = ServerSettings['loyalty-card']
type CardFace = NonNullable<CardDefinition['front']>
type CardPosition = NonNullable<CardElement['position']>

export const hasElement = ({ elements }: CardFace, ...keys: string[]): boolean =>
  Boolean(elements?.some(({ key = '' }) => keys.includes(key)))

/** Returns whether the card shows the customer's number, but they have none yet. New customers may get it a little later. */
export const lacksNumber = (front: CardFace, user?: UserProfile): boolean =>
  !user?.customer_id && hasElement(front, 'customer_id', 'partner_card_number', 'transfer_token')

/**
 * Returns the picture for the front of the card. A customer status can have its own picture. If several do, the first one is
 * used.
 */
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

/**
 * Fits a card into an upright box. A landscape card is turned by 90° and scaled to fill the box. `area` is its size before that.
 */
export function layOutCard(box: Size, orientation = 'landscape') {
  if (orientation !== 'landscape') return { area: box, transform: undefined }
  const area = { width: box.width, height: (box.width * box.width) / box.height }
  const down = (box.height - area.height) / 2
  return { area, transform: [{ translateY: down }, { rotate: '90deg' }, { scale: box.height / box.width }] }
}

/**
 * Returns an element's position and size in px. If its width or height is missing, the element is a square. If both are missing,
 * the square extends to the right edge of the card, because tills can't read a tiny code.
 */
export function placeOnCard({ x = 0, y = 0, width = 0, height = 0 }: CardPosition = {}, area: Size) {
  const [wide, high] = [(area.width * width) / 100, (area.height * height) / 100]
  const left = (area.width * x) / 100
  const side = wide || high || area.width - left
  return { position: 'absolute' as const, top: (area.height * y) / 100, left, width: wide || side, height: high || side }
}

/** Returns a barcode's width as a percentage of the card. By default, the barcode reaches to the card's right edge. */
export const barcodeWidth = ({ x = 0, width }: CardPosition = {}): number => width || 100 - x

export const placeBarcode = (position: CardPosition | undefined, area: Size) =>
  placeOnCard({ ...position, width: barcodeWidth(position) }, area)
