import type { Id } from '@app/resources'

/** A photo that the customer keeps, for example for a warranty. */
export interface ArchivedReceipt {
  id: Id
  created?: string
  image?: string
}

/** A purchase with its receipt: a document, a web page or a photo. */
export interface DigitalReceipt {
  id: Id
  /** The time of the purchase. Receipts that customers have sent in may lack it. */
  time_and_date?: string
  created?: string
  total?: number
  savings?: number
  /** Undefined while the receipt is being checked. */
  valid?: boolean
  is_favourite?: boolean
  pdf_file?: string
  html_file?: string
  image?: string
}

/** A photo from the camera, or a file that the customer has chosen. */
export interface ReceiptFile {
  uri: string
  /** The media type. Photos from the camera have none. */
  type?: string
  fileName?: string
  width?: number
  height?: number
  /** The content, without the prefix "data:…". */
  base64?: string
  exif?: Record<string, unknown>
}
