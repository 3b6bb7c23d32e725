import { pageAddress } from '@app/device/links'
import type { ReactElement } from 'react'
import { View } from 'react-native'
import Pdf from 'react-native-pdf'
import type { PdfViewProps } from './types'

export type { PdfViewProps } from './types'

export function PdfView({ uri, onProgress, onError, onLink, style, testID }: PdfViewProps): ReactElement {
  return (
    <View testID={testID} style={style}>
      <Pdf
        source={{ uri: /^https?:/i.test(uri) ? pageAddress(uri) : uri }}
        trustAllCerts={false}
        // Without this, a double tap only zooms on Android.
        enableDoubleTapZoom
        onLoadProgress={onProgress}
        onLoadComplete={() => onProgress?.(1)}
        onError={() => onError?.()}
        onPressLink={onLink}
        // Replaces the package's own loading text, which would appear in black below the navigation bar.
        renderActivityIndicator={() => <View />}
        style={{ flex: 1 }}
      />
    </View>
  )
}
