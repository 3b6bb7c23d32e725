import { WebView } from '@app/device/web-view'
import { EmptyStateView } from '@app/kit'
import { getBuildConfig } from '@app/settings'
import { PdfPage } from 'brivola.web-view/app/PdfPage'
import { isPdf } from 'brivola.web-view/app/parseUrl'
import { navigateToWebviewScreen } from 'tarvik.vrelmont/app/links/openScreen'
import { t } from './texts'

const whole = { flex: 1 }

/** A PDF in place of a text; `turnsPages` shows it like a booklet, in the client's viewer on the web. */
export function PageFile({ url, turnsPages }: { url: string; turnsPages?: boolean }) {
  if (!isPdf(url)) {
    console.warn('A page names a file that is no PDF.')
    return <EmptyStateView icon="error" message={t('defaultPlaceholderMessage')} />
  }
  // The viewer takes everything behind its parameter as the address.
  if (turnsPages) return <WebView source={{ uri: `${getBuildConfig().outside.pageTurn}?pdf_url=${url}` }} style={whole} />
  return <PdfPage url={url} style={whole} onLink={link => navigateToWebviewScreen(link)} />
}
