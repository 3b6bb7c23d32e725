import { pageAddress } from '@app/device/links'
import { WebView } from '@app/device/web-view'
import { type ReactElement, useEffect, useState } from 'react'
import { View } from 'react-native'
import { isStoredFile, readFile } from '../files/pageFiles'
import { NewTabLine } from '../web-view/NewTabLine'
import type { PdfViewProps } from './types'

export type { PdfViewProps } from './types'

/** Shows a PDF file in the browser's own viewer. Without `rights.pdf`, web addresses open in a sandboxed `WebView`. */
export function PdfView({ uri, rights, onProgress, style, testID }: PdfViewProps): ReactElement {
  const isOnline = /^https?:/i.test(uri) && !isStoredFile(uri)
  const file = useFile(uri)
  const address = isOnline ? pageAddress(uri) : file
  const onLoad = () => onProgress?.(1)
  if (isOnline && !rights?.pdf)
    return <WebView source={{ uri }} rights={rights} onLoadEnd={onLoad} style={style} testID={testID} />
  return (
    <View style={[{ flex: 1 }, style]}>
      {address && (
        <>
          <iframe title="PDF" data-testid={testID} src={address} onLoad={onLoad} style={{ flex: 1, width: '100%', border: 0 }} />
          <NewTabLine address={address} />
        </>
      )}
    </View>
  )
}

/** Returns a "blob:" address for a file that the app has stored, because frames can't read the app's files. */
function useFile(uri: string): string | undefined {
  const [kept, setKept] = useState<{ uri: string; address: string }>()
  useEffect(() => {
    if (!isStoredFile(uri)) return undefined
    let address: string | undefined
    let isShown = true
    void readFile(uri).then(content => {
      if (!content || !isShown) return
      address = URL.createObjectURL(new Blob([content], { type: 'application/pdf' }))
      setKept({ uri, address })
    })
    return () => {
      isShown = false
      if (address) URL.revokeObjectURL(address)
    }
  }, [uri])
  if (uri.startsWith('blob:')) return uri
  return kept?.uri === uri ? kept.address : undefined
}
