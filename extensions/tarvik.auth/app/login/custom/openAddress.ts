import { openUrl, safeUrl } from '@app/device/links'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { openURL } from 'brivola.web-view/app/openURL'
import { NAV_APP_SCREENS_STACK } from '../../constants'

/** Opens what the client's settings name: a page in the app, anything else, such as a store, outside. */
export function openAddress(url: string, place: 'in the login' | 'over the app') {
  const address = safeUrl(url)
  if (!address) return console.warn('The address of a login button is none that may be opened.')
  if (!/^https?:/i.test(address)) return void openUrl(address)
  if (place === 'over the app') return openURL(address)
  const page = { url: address, ignoreLoginProtection: true, showNavigationToolbar: true }
  NavigationStacks.openStack(NAV_APP_SCREENS_STACK, page, 'brivola.web-view.WebViewWithShareScreen')
}
