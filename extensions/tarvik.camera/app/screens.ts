import { lazyScreen } from '@app/framework'

export const screens = { QRCodeScannerScreen: lazyScreen(() => import('./QRCodeScannerScreen')) }
