import type { ReactElement } from 'react'
import Pdf from 'react-native-pdf'
import type { PdfViewProps } from './types'

export type { PdfViewProps } from './types'

export function PdfView({ uri, onProgress, onLink, style }: PdfViewProps): ReactElement {
  return <Pdf source={{ uri }} trustAllCerts={false} onLoadProgress={onProgress} onPressLink={onLink} style={style} />
}
