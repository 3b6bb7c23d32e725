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
        onLoadProgress={onProgress}
        onLoadComplete={() => onProgress?.(1)}
        onError={() => onError?.()}
        onPressLink={onLink}
        // Hides the package's own progress text, which would appear in black below the app's bar.
        renderActivityIndicator={() => <View />}
        style={{ flex: 1 }}
      />
    </View>
  )
}
