// Bundled into one chunk, because these screens share most of their code, such as the camera.
export { default as ReceiptPhotoScreen } from './photo/ReceiptPhotoScreen'
export { default as ReceiptScanScreen } from './scan/ReceiptScanScreen'
export { default as ReceiptStartScreen } from './start/ReceiptStartScreen'
export { default as ReceiptSubmitScreen } from './submit/ReceiptSubmitScreen'
