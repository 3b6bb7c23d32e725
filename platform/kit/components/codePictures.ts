// Both components are in one module, so that the bundler puts the code they share into the same file.
export { Barcode } from '@app/device/barcode'
export { QrCode } from '@app/device/qr-code'
