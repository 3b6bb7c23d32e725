import { type ReactElement, useEffect, useState } from 'react'
import { View } from 'react-native'
import { readFile } from '../files/pageFiles'
import { NewTabLine } from '../web-view/NewTabLine'
import type { PdfViewProps } from './types'

export type { PdfViewProps } from './types'

/** The browser's own viewer; links open there. */
export function PdfView({ uri, onProgress, style, testID }: PdfViewProps): ReactElement {
  const address = useAddress(uri)
  return (
    <View style={[{ flex: 1 }, style]}>
      {address && (
        <iframe
          title="PDF"
          data-testid={testID}
          src={address}
          onLoad={() => onProgress?.(1)}
          style={{ flex: 1, width: '100%', border: 0 }}
        />
      )}
      {address && <NewTabLine address={address} />}
    </View>
  )
}

/** A file kept by the app lies in the page's storage, where no frame can reach it. */
function useAddress(uri: string): string | null {
  const isOnline = /^(https?|blob):/i.test(uri)
  const [kept, setKept] = useState<{ uri: string; address: string }>()
  useEffect(() => {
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
  return kept?.uri === uri ? kept.address : isOnline ? uri : null
}
