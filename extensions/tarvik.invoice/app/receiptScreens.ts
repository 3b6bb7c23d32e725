// The screens that show receipts. They are bundled into one chunk.
export { default as ReceiptArchiveListScreen } from './archive/ReceiptArchiveListScreen'
export { default as ReceiptDetailsScreen } from './details/ReceiptDetailsScreen'
