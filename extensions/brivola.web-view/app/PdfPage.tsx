import { PdfView } from '@app/device/pdf'
import { ProgressBar, variable } from '@app/kit'
import { MODAL } from 'brivola.navigation/app/names'
import { isOpen } from 'brivola.navigation/app/routing/container'
import { openInModal } from 'brivola.navigation/app/routing/stacks'
import { type ComponentProps, useState } from 'react'
import { openPage } from 'tarvik.vrelmont/app/links/openPage'
import { navigateToWebviewScreen } from 'tarvik.vrelmont/app/links/openScreen'
import { ext } from './names'
import { renderPageError } from './usePage'

interface PdfPageProps extends Pick<ComponentProps<typeof PdfView>, 'rights' | 'style' | 'testID'> {
  url: string
  /** The progress bar's colour. */
  color?: string
}

/** Opens a link in the PDF. Over a login or another modal screen, its page is modal, too. Otherwise, it could close the login. */
function openLink(url: string) {
  const params = { url, ignoreLoginProtection: true }
  // With the key, the page doesn't replace the PDF.
  if (isOpen(MODAL)) openPage(params, page => openInModal(ext('WebViewScreen'), { key: url, ...page }))
  else navigateToWebviewScreen(params)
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
      <PdfView testID={testID} uri={url} onProgress={setProgress} onError={() => setFailed(true)} onLink={openLink} {...props} />
    </>
  )
}
