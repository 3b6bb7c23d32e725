// Bundled into one chunk, because customers open receipts from the list.
export { default as ReceiptArchiveListScreen } from './archive/ReceiptArchiveListScreen'
export { default as ReceiptDetailsScreen } from './details/ReceiptDetailsScreen'
