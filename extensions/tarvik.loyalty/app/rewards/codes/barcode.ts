import { getExtension } from '@app/framework'
import type { AnyComponent } from '@app/kit'

/** Returns undefined in apps without the extension for barcodes. They show everything else. */
export const getBarcode = () => getExtension<{ Barcode?: AnyComponent }>('tarvik.barcode')?.Barcode
