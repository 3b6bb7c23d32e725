// One file for both, so that what they have in common comes with them.
export { Barcode } from '@app/device/barcode'
export { QrCode } from '@app/device/qr-code'
