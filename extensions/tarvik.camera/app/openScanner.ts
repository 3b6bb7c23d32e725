import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { closeModal, openInModal } from 'brivola.navigation/app/routing/stacks'
import type { CodeRead } from './cameras'
import { ext } from './names'

type OnRead = (code: CodeRead) => void

/** Returns a handler that opens the scanner on top of the app. `onRead` receives the code. */
export const scanQRCode = (onRead: OnRead) => () =>
  openInModal(ext('QRCodeScannerScreen'), {
    onQRCodeScanned: (code: CodeRead) => {
      onRead(code)
      closeModal()
    },
  })

/** Returns a handler that opens the scanner on the current stack. */
export const navigateToQRCodeScannerScreen = (onQRCodeScanned: OnRead) => () =>
  navigateTo(ext('QRCodeScannerScreen'), { onQRCodeScanned })
