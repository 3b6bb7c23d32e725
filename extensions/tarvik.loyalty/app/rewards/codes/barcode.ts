import { getExtension } from '@app/framework'
import type { AnyComponent } from '@app/kit'

/** Returns the component that draws barcodes, or undefined if the build has no barcode extension. */
export const getBarcode = () => getExtension<{ Barcode?: AnyComponent }>('tarvik.barcode')?.Barcode
