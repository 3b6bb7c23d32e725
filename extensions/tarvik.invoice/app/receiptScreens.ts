// One file for both: whoever looks through his receipts opens one.
export { default as ReceiptArchiveListScreen } from './archive/ReceiptArchiveListScreen'
export { default as ReceiptDetailsScreen } from './details/ReceiptDetailsScreen'
