// Found with `getExtension`: a build may come without barcodes.
export { Barcode } from '@app/kit/codes'
