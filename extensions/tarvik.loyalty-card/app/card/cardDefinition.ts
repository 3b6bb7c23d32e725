/** Percent of the card's width and height. */
export interface CardPosition {
  x?: number
  y?: number
  width?: number
  height?: number
}

/** One thing on a card; `key` says whose data it shows. */
export interface CardElement {
  key?: string
  type?: string
  position?: CardPosition
  style?: any
  /** Literal content, and the fallback where the customer's data is missing. */
  value?: string
  /** A path inside the value of a custom field. */
  source?: string
  barcode_format?: string
  /** With a place for the value; only on configured screens. */
  formatString?: string
  wrapperStyle?: any
}

export interface CardFace {
  background_image?: string
  background_images?: { key?: string; values?: Record<string, string> }
  orientation?: string
  elements?: CardElement[]
}

/** How the client's card looks. */
export interface CardDefinition {
  front?: CardFace
  back?: { enabled?: boolean; background_image?: string; elements?: CardElement[] }
  errorElement?: { position?: CardPosition; wrapperStyle?: any; textStyle?: any }
}

export interface CardSettings {
  definition?: CardDefinition
  customer_id_format_string?: string
  fetch_loyalty_customer_card?: boolean
}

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
