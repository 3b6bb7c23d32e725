import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import { closeModal, openInModal } from 'brivola.navigation/app/routing/stacks'
import type { CodeRead } from './cameras'
import { ext } from './names'

type OnRead = (code: CodeRead) => void

/** Opens the scanner over the app; the caller gets the code when one was read. */
export const scanQRCode = (onRead: OnRead) => () =>
  openInModal(ext('QRCodeScannerScreen'), {
    onQRCodeScanned: (code: CodeRead) => {
      onRead(code)
      closeModal()
    },
  })

/** Opens it on the stack that the customer is on. */
export const navigateToQRCodeScannerScreen = (onQRCodeScanned: OnRead) => () =>
  navigateTo(ext('QRCodeScannerScreen'), { onQRCodeScanned })
