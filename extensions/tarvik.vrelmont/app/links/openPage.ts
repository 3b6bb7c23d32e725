import { openUrl } from '@app/device/links'
import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'
import { openInModal } from 'brivola.navigation/app/routing/stacks'
import { markAsFromSettings, namedBy } from './fromOutside'
import { withoutPlaceholders } from './placeholders'
import { type PageParams, webPage } from './webPage'

type PageRoute = RouteParams & PageParams & { url?: string }

/** Opens a web page by `show`, and outside the app what belongs there. Without an address the shown screen says so. */
export function openPage(params: PageRoute, show: (page: PageRoute) => void): void {
  const { address, opens, bar } = webPage(params)
  if (opens === 'outside') void openUrl(withoutPlaceholders(address), namedBy(params) !== 'anybody')
  else show({ ...params, url: address, title: bar.title })
}

/** Opens what the client's settings name for everybody, such as his terms: before the login too. */
export const openDocument = (document: PageRoute) =>
  openPage(markAsFromSettings({ ...document, ignoreLoginProtection: true }), page =>
    openInModal('brivola.web-view.WebViewScreen', page),
  )
