import { getCurrentRoute } from './container'
import { goTo } from './goTo'
import type { Open, ParamsOf, Route, RouteParams, ScreenId } from './routeParams'

const REPEAT_GUARD_MS = 400
let lastAccepted: { screenId: string; time: number } | undefined

/**
 * Ignores a second request for the same screen within 400 ms, because it comes from a double tap. Measures the time with
 * `performance.now`, because the phone's clock may be set back.
 */
export function withDebounce(screenId: string, action: () => void) {
  const time = performance.now()
  if (lastAccepted?.screenId === screenId && time - lastAccepted.time <= REPEAT_GUARD_MS) return
  lastAccepted = { screenId, time }
  action()
}

/** Shortens the history in a route's parameters. Otherwise, every route would contain all earlier ones. */
function asPreviousRoute(route: Route | undefined): Route | undefined {
  const before = route?.params?.previousRoute
  if (!route || !before) return route
  return { ...route, params: { ...route.params, previousRoute: { name: before.name, key: before.key } } }
}

/**
 * Returns the screen to open, with its parameters. The current shortcut's settings may name a different screen for `screenId`.
 */
export function resolveNavigationParams(screenId: string, params?: RouteParams): { screen: string; params: RouteParams } {
  const previousRoute = asPreviousRoute(getCurrentRoute() as Route | undefined)
  const shortcut = previousRoute?.params?.shortcut ?? params?.shortcut
  const entry = shortcut?.screens?.find(screen => screen.canonicalType === screenId)
  const screen = entry?.canonicalName ?? screenId
  if (!params) return { screen, params: { previousRoute } }
  if ('params' in params) return { screen, params: { ...params, params: { ...params.params, previousRoute } } }
  return { screen, params: { ...params, previousRoute, screenSettings: entry?.settings ?? params.screenSettings ?? {} } }
}

/** Opens a screen by its id, or returns to it if it is already open. */
export const navigateTo: Open = (screenId: string, params?: RouteParams) => {
  const target = resolveNavigationParams(screenId, params)
  // Ignores a double tap, but not a tap that opens another screen of the same stack.
  const wanted = [screenId, params?.screen].filter(Boolean).join(' ')
  withDebounce(wanted, () => goTo(target.screen, target.params))
}

interface StackNavigation {
  push?(screen: string, params?: object): void
  replace?(screen: string, params?: object): void
}

const inStack =
  (operation: 'push' | 'replace') =>
  <const Id extends string>(navigation: StackNavigation | undefined, screenId: ScreenId<Id>, params?: ParamsOf<Id>) => {
    if (!navigation || typeof navigation !== 'object') return console.warn('navigation param is missing.')
    const target = resolveNavigationParams(screenId, params)
    if (!navigation.replace) return console.warn(`You are trying to use ${operation} function on non-stack navigator`)
    withDebounce(screenId, () => navigation[operation]?.(target.screen, target.params))
  }

export const push = inStack('push')
export const replace = inStack('replace')
