import { openUrl } from '@app/device/links'
import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'
import { openInModal } from 'brivola.navigation/app/routing/stacks'
import { markAsFromSettings, namedBy } from './fromOutside'
import { withoutPlaceholders } from './placeholders'
import { type PageParams, webPage } from './webPage'

type PageRoute = RouteParams & PageParams & { url?: string }

/**
 * Opens an address. If it may open inside the app, or if it is missing, calls `show`, which opens a screen. Any other address
 * opens outside the app.
 */
export function openPage(params: PageRoute, show: (page: PageRoute) => void): void {
  const { address, opens, bar } = webPage(params)
  if (opens === 'outside') void openUrl(withoutPlaceholders(address), namedBy(params) !== 'anybody')
  else show({ ...params, url: address, title: bar.title })
}

/** Opens a document from the client's settings, such as the terms. Also works before login. */
export const openDocument = (document: PageRoute) =>
  openPage(markAsFromSettings({ ...document, ignoreLoginProtection: true }), page =>
    openInModal('brivola.web-view.WebViewScreen', page),
  )
