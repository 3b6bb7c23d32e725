import { PdfView } from '@app/device/pdf'
import { ProgressBar, variable } from '@app/kit'
import { type ComponentProps, useState } from 'react'
import { renderPageError } from './usePage'

interface PdfPageProps extends Pick<ComponentProps<typeof PdfView>, 'rights' | 'style' | 'onLink' | 'testID'> {
  url: string
  /** The progress bar's colour. */
  color?: string
}

/** Shows a PDF inside the app, or a retry button after a failure. */
export function PdfPage({ url, color = variable('featuredColor'), testID = 'pdfView', ...props }: PdfPageProps) {
  const [progress, setProgress] = useState(0)
  const [hasFailed, setFailed] = useState(false)
  const retry = () => {
    setProgress(0)
    setFailed(false)
  }
  if (hasFailed) return renderPageError(retry)
  return (
    <>
      {progress < 1 && <ProgressBar testID="progressBar" progress={progress} color={color} />}
      <PdfView testID={testID} uri={url} onProgress={setProgress} onError={() => setFailed(true)} {...props} />
    </>
  )
}
