import { lazyPart } from '@app/framework/screens/lazyScreen'

// What draws codes is heavy, and several screens show some: without this border it would be part of the first load.
const pictures = () => import('./components/codePictures')

export const Barcode = lazyPart(async () => (await pictures()).Barcode)
export const QrCode = lazyPart(async () => (await pictures()).QrCode)
