import { openUrl } from '@app/device/links'
import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'
import { openInModal } from 'brivola.navigation/app/routing/stacks'
import { markAsFromSettings, markedSource } from './fromOutside'
import { withoutPlaceholders } from './placeholders'
import { type PageParams, webPage } from './webPage'

type PageRoute = RouteParams & PageParams & { url?: string }

/** Opens a web page with `openScreen`, or outside the app if necessary. Without an address, the screen shows an error. */
export function openPage(params: PageRoute, openScreen: (page: PageRoute) => void): void {
  const { address, opens, bar } = webPage(params)
  if (opens === 'outside') void openUrl(withoutPlaceholders(address), markedSource(params) !== 'anybody')
  else openScreen({ ...params, url: address, title: bar.title })
}

/** Opens a document from the client's settings, such as the terms. Also works before login. */
export const openDocument = (document: PageRoute) =>
  openPage(markAsFromSettings({ ...document, ignoreLoginProtection: true }), page =>
    openInModal('brivola.web-view.WebViewScreen', page),
  )
