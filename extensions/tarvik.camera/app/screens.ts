import { lazyScreen } from '@app/framework'

export const screens = {
  QRCodeScannerScreen: lazyScreen(async () => ({ default: (await import('./scanners')).QRCodeScannerScreen })),
}
