import { openUrl, safeUrl } from '@app/device/links'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { NavigationStacks, openInModal } from 'brivola.navigation/app/routing/stacks'

const PAGE_SCREEN = 'brivola.web-view.WebViewWithShareScreen'

/** Opens what the client's settings name: a page in the app, anything else, such as a store, outside. */
export function openAddress(url: string, place: 'in the login' | 'over the app') {
  const address = safeUrl(url)
  if (!address) return console.warn('The address of a login button is none that may be opened.')
  if (!/^https?:/i.test(address)) return void openUrl(address)
  // Also where everything else asks for the login: nobody is signed in yet.
  const page = { url: address, ignoreLoginProtection: true, showNavigationToolbar: true }
  if (place === 'over the app') openInModal(PAGE_SCREEN, page)
  else NavigationStacks.openStack(NAV_APP_SCREENS_STACK, page, PAGE_SCREEN)
}
