import { createExt } from '@app/framework'
import { name } from '../package.json'

/** Prefixes a local name with this extension's id. */
export const ext = createExt(name)

export const RECEIPT_ARCHIVE_SCHEMA = ext('archivedReceipts')
export const DIGITAL_RECEIPTS_SCHEMA = ext('digitalReceipts')
