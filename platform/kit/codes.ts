import { lazyPart } from '@app/framework/screens/lazyScreen'

// Loads the barcode and QR code libraries with the first code. A normal import would load them when the app starts.
const pictures = () => import('./components/codePictures')

export const Barcode = lazyPart(async () => (await pictures()).Barcode)
export const QrCode = lazyPart(async () => (await pictures()).QrCode)
