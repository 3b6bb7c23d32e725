import { getExtension } from '@app/framework'
import type { AnyComponent } from '@app/kit'

/** An app without barcodes shows the rest. */
export const getBarcode = () => getExtension<{ Barcode?: AnyComponent }>('tarvik.barcode')?.Barcode
