import { getExtension } from '@app/framework'
import type { AnyComponent } from '@app/kit'

/** Reads codes with the camera; a build may come without one. */
export const getScanner = () => getExtension<{ QRCodeScanner?: AnyComponent }>('tarvik.camera')?.QRCodeScanner
