// In one module, so that their shared code is bundled with them.
export { Barcode } from '@app/device/barcode'
export { QrCode } from '@app/device/qr-code'
