import { Screen } from '@app/kit'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useRef } from 'react'
import type { CodeRead } from './cameras'
import { QRCodeScanner } from './QRCodeScanner'

interface ScannerParams {
  onQRCodeScanned?: (code: CodeRead) => void
  instructions?: string
  shouldShowScanAnimation?: boolean
}

/** Scans one code, closes, and passes the code to the caller. */
export default function QRCodeScannerScreen(props: ScreenProps<ScannerParams>) {
  const { onQRCodeScanned, instructions, shouldShowScanAnimation = true } = getRouteParams(props)
  const hasRead = useRef(false)
  function finish(code: CodeRead) {
    // A second read during the closing transition would close the screen below, too.
    if (hasRead.current) return
    hasRead.current = true
    props.navigation.goBack()
    onQRCodeScanned?.(code)
  }
  return (
    <Screen testID="scanner.screen">
      <QRCodeScanner {...{ instructions, shouldShowScanAnimation }} onQRCodeScanned={finish} />
    </Screen>
  )
}
