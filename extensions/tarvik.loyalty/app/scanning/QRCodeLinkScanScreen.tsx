import { showAlert } from '@app/device/alert'
import { Screen } from '@app/kit'
import { getRouteParams, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { useRef } from 'react'
import { compileExpression } from 'tarvik.vrelmont/app/texts/settingsTexts'
import { t } from '../texts'
import { getScanner } from './getScanner'

interface LinkScanParams {
  /** One or more regular expressions. The scanned text has to match at least one of them. */
  linkRegex?: string | string[]
  onCodeScanned?: (link: string) => void
}

/** Scans a link. Passes it to `onCodeScanned` if it matches `linkRegex`. */
export default function QRCodeLinkScanScreen(props: ScreenProps<LinkScanParams>) {
  const { linkRegex, onCodeScanned } = getRouteParams(props)
  const isHandling = useRef(false)
  const Scanner = getScanner()

  function read({ data = '' }: { data?: string }): boolean {
    const isLink = [linkRegex].flat().some(expression => compileExpression(expression)?.test(data))
    // While the message is open, only a valid link gets its turn later.
    if (isHandling.current) return !isLink
    isHandling.current = true
    if (isLink) {
      props.navigation.goBack()
      if (typeof onCodeScanned === 'function') onCodeScanned(data)
      return true
    }
    const release = () => {
      isHandling.current = false
    }
    const message = t('qeCodeLinkScanScreen.invalidQrCodeAlertText')
    showAlert(t('qeCodeLinkScanScreen.invalidQrCodeAlertTitle'), message, [{ text: 'OK', onPress: release }])
    return true
  }
  if (!Scanner) {
    console.warn('Camera extension not found')
    return null
  }
  return (
    <Screen testID="screen.linkScan">
      <Scanner onQRCodeScanned={read} instructions={t('qeCodeLinkScanScreen.instructions')} showFocusFrame />
    </Screen>
  )
}
