import { lazyPart } from '@app/framework/screens/lazyScreen'

// Loads the code libraries only when the first code is shown. Without this module, the bundler would add them to the start,
// because several screens use them.
const pictures = () => import('./components/codePictures')

export const Barcode = lazyPart(async () => (await pictures()).Barcode)
export const QrCode = lazyPart(async () => (await pictures()).QrCode)
