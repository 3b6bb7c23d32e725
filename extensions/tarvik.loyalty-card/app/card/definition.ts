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
