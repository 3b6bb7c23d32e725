// One file for all: they share the camera's frame, its explanations and what follows a receipt.
export { default as ReceiptPhotoScreen } from './photo/ReceiptPhotoScreen'
export { default as ReceiptScanScreen } from './scan/ReceiptScanScreen'
export { default as ReceiptStartScreen } from './start/ReceiptStartScreen'
export { default as ReceiptSubmitScreen } from './submit/ReceiptSubmitScreen'
