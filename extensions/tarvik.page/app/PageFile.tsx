import { WebView } from '@app/device/web-view'
import { EmptyStateView } from '@app/kit'
import { getBuildConfig } from '@app/settings'
import { PdfPage } from 'brivola.web-view/app/PdfPage'
import { isPdf } from 'brivola.web-view/app/parseUrl'
import { renderPageError } from 'brivola.web-view/app/usePage'
import { t } from './texts'

const whole = { flex: 1 }

/** Shows a PDF instead of a text. With `turnsPages`, it opens as a booklet in a viewer on another company's website. */
export function PageFile({ url, turnsPages }: { url: string; turnsPages?: boolean }) {
  if (!isPdf(url.toLowerCase())) {
    console.warn('The file of a page is not a PDF.')
    return <EmptyStateView icon="error" message={t('defaultPlaceholderMessage')} />
  }
  // The address is not encoded, because the viewer doesn't decode it.
  if (turnsPages) {
    const uri = `${getBuildConfig().outside.pageTurn}?pdf_url=${url}`
    return <WebView source={{ uri }} renderError={renderPageError} style={whole} />
  }
  return <PdfPage url={url} rights={{ pdf: true }} style={whole} />
}
