// Bundled into one chunk, because these screens have the camera, its explanations and the steps after a receipt in common.
export { default as ReceiptPhotoScreen } from './photo/ReceiptPhotoScreen'
export { default as ReceiptScanScreen } from './scan/ReceiptScanScreen'
export { default as ReceiptStartScreen } from './start/ReceiptStartScreen'
export { default as ReceiptSubmitScreen } from './submit/ReceiptSubmitScreen'
