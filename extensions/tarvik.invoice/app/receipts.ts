import type { Id } from '@app/resources'

/** A photo that the customer keeps, for a warranty for example. */
export interface ArchivedReceipt {
  id: Id
  created?: string
  image?: string
}

/** A purchase, with its receipt as a document, a page or a photo. */
export interface DigitalReceipt {
  id: Id
  /** Of the purchase; a receipt that was sent in may not tell. */
  time_and_date?: string
  created?: string
  total?: number
  savings?: number
  /** Neither true nor false while the receipt is being checked. */
  valid?: boolean
  is_favourite?: boolean
  pdf_file?: string
  html_file?: string
  image?: string
}

/** What the camera took, or the customer has picked. */
export interface ReceiptFile {
  uri: string
  /** Media type; the camera gives none. */
  type?: string
  fileName?: string
  width?: number
  height?: number
  /** Without the prefix "data:…". */
  base64?: string
  exif?: Record<string, unknown>
}
