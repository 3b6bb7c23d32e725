/*
 * Opens the login as a separate navigation stack and decides where the user lands afterwards.
 * Success goes to the shared authenticated flow, while cancelling closes the stack and leads to
 * the previous route or the main navigation.
 */
import { ROOT_STACK } from 'brivola.navigation/app/names'
import { navigationRef } from 'brivola.navigation/app/routing/container'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import type { Route } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks } from 'brivola.navigation/app/stacks/NavigationStacks'
import { handleUserAuthenticatedFlow } from '../flow/userAuthenticatedFlow'
import { ext } from '../names'

/**
 * Replaces the whole root state with a single route, so no earlier screen remains to go back to.
 */
export const openMainNavigation = () => navigationRef.resetRoot({ routes: [{ name: ROOT_STACK }] })

/** Opens the login over a protected screen. Cancelled, it leads back to where that screen was opened. */
export function openLogin(loginScreen: string, previousRoute?: Route) {
  // Params are copied, and a route without params yields an empty object.
  const leave = () => (previousRoute ? navigateTo(previousRoute.name, { ...previousRoute.params }) : openMainNavigation())
  NavigationStacks.openStack(
    ext(),
    {
      onLoginSuccess: handleUserAuthenticatedFlow,
      // Passes leave uncalled, handing the navigation over to closeStack.
      onCancel: () => NavigationStacks.closeStack(ext(), leave),
      canGoBack: false,
    },
    loginScreen,
  )
}
