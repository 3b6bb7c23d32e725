import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { NavigationStacks, openInModal } from 'brivola.navigation/app/routing/stacks'
import { markAsFromSettings } from 'tarvik.vrelmont/app/links/fromOutside'
import { openPage } from 'tarvik.vrelmont/app/links/openPage'

const PAGE_SCREEN = 'brivola.web-view.WebViewWithShareScreen'

/** Opens what the client's settings name: a page in the app, anything else, such as a store, outside. */
export function openAddress(url: string, place: 'in the login' | 'over the app') {
  // Also where everything else asks for the login: nobody is signed in yet.
  const page = markAsFromSettings({ url, ignoreLoginProtection: true, showNavigationToolbar: true })
  openPage(page, shown => {
    if (place === 'over the app') openInModal(PAGE_SCREEN, shown)
    else NavigationStacks.openStack(NAV_APP_SCREENS_STACK, shown, PAGE_SCREEN)
  })
}
