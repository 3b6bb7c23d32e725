// One file for all: they share the camera's frame, its explanations and what follows a receipt.
export { default as ScanInvoiceScreen } from './photo/ScanInvoiceScreen'
export { default as RksvScanScreen } from './scan/RksvScanScreen'
export { default as InvoiceStartScreen } from './start/InvoiceStartScreen'
export { default as InvoiceSubmitScreen } from './submit/InvoiceSubmitScreen'
