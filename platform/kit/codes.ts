import { lazyPart } from '@app/framework/screens/lazyScreen'

// Loads the barcode and QR code libraries with the first code. A normal import would load them when the app starts.
const pictures = () => import('./components/codePictures')

export const Barcode = lazyPart(async () => (await pictures()).Barcode)
export const QrCode = lazyPart(async () => (await pictures()).QrCode)

/**
 * Props for the view around a code. With the setting "Smart Invert", iPhones would otherwise show the code white on black, which
 * many scanners can't read. `collapsable` keeps React Native from moving the code out of the view.
 */
export const neverInverted = { accessibilityIgnoresInvertColors: true, collapsable: false }
