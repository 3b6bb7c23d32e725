import { PdfView } from '@app/device/pdf'
import { ProgressBar, variable } from '@app/kit'
import { type ComponentProps, useState } from 'react'
import { renderPageError } from './usePage'

interface PdfPageProps extends Pick<ComponentProps<typeof PdfView>, 'rights' | 'style' | 'onLink'> {
  url: string
  /** Of the progress bar. */
  color?: string
}

/** A file inside the app, or the way to try again. */
export function PdfPage({ url, color = variable('featuredColor'), rights, style, onLink }: PdfPageProps) {
  const [progress, setProgress] = useState(0)
  const [hasFailed, setFailed] = useState(false)
  const retry = () => {
    setProgress(0)
    setFailed(false)
  }
  if (hasFailed) return renderPageError(retry)()
  return (
    <>
      {progress < 1 && <ProgressBar testID="progressBar" progress={progress} color={color} />}
      <PdfView
        testID="pdfView"
        uri={url}
        rights={rights}
        style={style}
        onProgress={setProgress}
        onError={() => setFailed(true)}
        onLink={onLink}
      />
    </>
  )
}
