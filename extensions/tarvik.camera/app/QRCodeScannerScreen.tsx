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

/** Hands the first code it reads to whoever has opened it. */
export default function QRCodeScannerScreen(props: ScreenProps<ScannerParams>) {
  const { onQRCodeScanned, instructions, shouldShowScanAnimation = true } = getRouteParams(props)
  const hasRead = useRef(false)
  function finish(code: CodeRead) {
    // A second read, while this screen still leaves, would take the one below with it.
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
