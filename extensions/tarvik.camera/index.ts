import { lazyPart } from '@app/framework'
import { ModalScreens } from 'brivola.navigation/app/routing/stacks'
import { ext } from './app/names'
import { screens } from './app/screens'

export { brivola } from './app/texts'
export { screens }

ModalScreens.registerModalScreens([{ name: ext('QRCodeScannerScreen'), component: screens.QRCodeScannerScreen }])

const scanners = () => import('./app/scanners')

// Other extensions find these exports with `getExtension`.
export { navigateToQRCodeScannerScreen, scanQRCode } from './app/openScanner'
export const CodeCamera = lazyPart(async () => (await scanners()).CodeCamera)
export const PhotoCamera = lazyPart(async () => (await scanners()).PhotoCamera)
export const QRCodeScanner = lazyPart(async () => (await scanners()).QRCodeScanner)
export const ScanExplanation = lazyPart(async () => (await scanners()).ScanExplanation)
