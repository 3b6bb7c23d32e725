import { createExt } from '@app/framework'

/** Prefixes a local name with this extension's id. */
export const ext = createExt('tarvik.invoice')

export const RECEIPT_ARCHIVE_SCHEMA = ext('archivedReceipts')
export const DIGITAL_RECEIPTS_SCHEMA = ext('digitalReceipts')
