import { bindStyle, Text, View } from '@app/kit'
import { type ReactNode, useState } from 'react'
import { FastImage } from 'tarvik.core-ui/app/pictures/FastImage'
import focusFrame from './assets/images/focus-frame.png'
import { CodeCamera, type CodeRead } from './cameras'
import { ext } from './names'
import { ScanExplanation } from './ScanExplanation'
import { t } from './texts'
import { useFirstRead } from './useFirstRead'

export interface QRCodeScannerProps {
  /** A busy handler returns `false`, and gets the code again later. */
  onQRCodeScanned: (code: CodeRead) => unknown
  instructions?: string
  codeTypes?: string[]
  showFocusFrame?: boolean
  shouldShowScanAnimation?: boolean
  /** Drawn on top of the camera's picture. */
  children?: ReactNode
}

const qrCodes = ['qr']

/** Draws the camera with a frame and instructions for holding a code in front of it. */
export const QRCodeScanner = bindStyle(ext('QRCodeScanner'))<QRCodeScannerProps>(props => {
  const { codeTypes = qrCodes, showFocusFrame = true, style } = props
  const [isAuthorized, setAuthorized] = useState(false)
  const [isExplained, setExplained] = useState(props.shouldShowScanAnimation === true)
  const read = useFirstRead(props.onQRCodeScanned)
  return (
    <View testID="scanner" style={style.cameraContainer}>
      <CodeCamera codeTypes={codeTypes} onCodeRead={read} onAuthorizationChanged={setAuthorized} />
      {isAuthorized && showFocusFrame && (
        <View pointerEvents="none" style={{ position: 'absolute' }}>
          <FastImage source={focusFrame} style={style.cameraFocusFrame} />
        </View>
      )}
      {props.children}
      {isAuthorized && (
        <View accessible style={style.overlay}>
          <Text style={style.scanScreenMessage}>{props.instructions || t('qrCodeScanner.defaultInstructions')}</Text>
        </View>
      )}
      {isAuthorized && isExplained && <ScanExplanation onPress={() => setExplained(false)} />}
    </View>
  )
})
