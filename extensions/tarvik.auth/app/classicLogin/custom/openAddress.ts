import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { NavigationStacks, openInModal } from 'brivola.navigation/app/routing/stacks'
import { markAsFromSettings } from 'tarvik.vrelmont/app/links/fromOutside'
import { openPage } from 'tarvik.vrelmont/app/links/openPage'

const PAGE_SCREEN = 'brivola.web-view.WebViewWithShareScreen'

/** Opens an address from the client's settings: pages in the app, everything else, such as an app store, outside. */
export function openAddress(url: string, place: 'in the login' | 'over the app') {
  // `ignoreLoginProtection`: nobody is signed in yet, so the page must also open in apps that protect every screen.
  const page = markAsFromSettings({ url, ignoreLoginProtection: true, showNavigationToolbar: true })
  openPage(page, shown => {
    if (place === 'over the app') openInModal(PAGE_SCREEN, shown)
    else NavigationStacks.openStack(NAV_APP_SCREENS_STACK, shown, PAGE_SCREEN)
  })
}
