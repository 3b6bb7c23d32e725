import { getExtension } from '@app/framework'
import type { AnyComponent } from '@app/kit'

/** Returns the component that scans codes, or undefined if the build doesn't contain the camera extension. */
export const getScanner = () => getExtension<{ QRCodeScanner?: AnyComponent }>('tarvik.camera')?.QRCodeScanner

/** The camera reads all codes in its picture within this time. Only then do scanners explain that none of them is right. */
export const SECOND_CODE_MS = 1000
