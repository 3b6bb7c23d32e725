import { NAV_APP_SCREENS_STACK } from '../names'
import { getCurrentRoute, goToKey, isOpen } from './container'
import type { Route } from './routeParams'

/** The route from which each stack was opened, and whether it was over the tabs. Closing the stack returns there. */
const origins = new Map<string, (Route & { isOverTabs: boolean }) | undefined>()

/** Remembers the current route as the one from which a stack is opened, unless the stack is already open. */
export function noteOrigin(stack: string) {
  // If the customer has left the stack with the back button, `origins` still has an outdated entry.
  if (origins.has(stack) && isOpen(stack)) return
  const route = getCurrentRoute() as Route | undefined
  origins.set(stack, route && { ...route, isOverTabs: isOpen(NAV_APP_SCREENS_STACK) })
}

export const hasOrigin = (stack: string) => origins.has(stack)

/** Returns the route from which a stack was opened, and forgets it. */
export function takeOrigin(stack: string) {
  const origin = origins.get(stack)
  origins.delete(stack)
  return origin
}

/** Returns to a route, or to the nearest earlier one that is still open. Returns that one, or undefined if none is open. */
export function returnToNearest(route?: Route): Route | undefined {
  if (!route || goToKey(route.key, route.params)) return route
  return returnToNearest(route.params?.previousRoute)
}
