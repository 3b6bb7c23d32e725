import { hasExtension } from '@app/framework'
import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks } from 'brivola.navigation/app/stacks/NavigationStacks'
import { NAV_APP_SCREENS_STACK } from 'tarvik.auth/app/constants'

/** Opens a web page inside the app. */
export function navigateToWebviewScreen(linkOrParams: string | RouteParams) {
  const screen = hasExtension('tarvik.web-view') ? 'tarvik.web-view.WebViewScreen' : 'brivola.web-view.WebViewScreen'
  const params = typeof linkOrParams === 'string' ? { url: linkOrParams } : linkOrParams
  NavigationStacks.openStack(NAV_APP_SCREENS_STACK, params, screen)
}
