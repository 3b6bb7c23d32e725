import { lazyPart } from '@app/framework'

// Found with `getExtension`: a build may come without barcodes.
export const Barcode = lazyPart<any>(async () => (await import('@app/device/barcode')).Barcode)
