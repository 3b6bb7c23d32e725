import { getExtension } from '@app/framework'
import type { ComponentType } from 'react'

/** An app without barcodes shows the rest. */
export const getBarcode = () => getExtension<{ Barcode?: ComponentType<any> }>('tarvik.barcode')?.Barcode
