import { lazyPart } from '@app/framework/screens/lazyScreen'

// Loads the barcode and QR code libraries only when the first code is shown. If screens imported them directly, the bundler would
// add them to the code that the app loads at startup, because several screens use them.
const pictures = () => import('./components/codePictures')

export const Barcode = lazyPart(async () => (await pictures()).Barcode)
export const QrCode = lazyPart(async () => (await pictures()).QrCode)
