import { getExtension } from '@app/framework'
import type { ComponentType } from 'react'

/** Reads codes with the camera; a build may come without one. */
export const getScanner = () => getExtension<{ QRCodeScanner?: ComponentType<any> }>('tarvik.camera')?.QRCodeScanner
