import { getApp } from '@app/framework'
import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type PartialState,
  StackActions,
} from '@react-navigation/native'
import { NAV_APP_SCREENS_STACK, ROOT_STACK } from '../names'
import type { Route, RouteParams } from './routeParams'

// Most modules use these functions instead of the navigation library's container.

type State = NavigationState | PartialState<NavigationState>
type Params = Record<string, unknown>

export const navigationRef = createNavigationContainerRef<Record<string, Params | undefined>>()
const rootState = () => navigationRef.current?.getRootState()

/**
 * Returns all rendered navigators. `inside` contains those with the current screen, innermost first, and `outside` the others.
 */
function navigators(state: State, focused = true): { inside: NavigationState[]; outside: NavigationState[] } {
  const found = { inside: [] as NavigationState[], outside: [] as NavigationState[] }
  state.routes.forEach((route, i) => {
    if (route.state?.stale !== false) return
    const inner = navigators(route.state as NavigationState, focused && i === state.index)
    found.inside.push(...inner.inside)
    found.outside.push(...inner.outside)
  })
  found[focused ? 'inside' : 'outside'].push(state as NavigationState)
  return found
}

/**
 * Returns the key of the navigator that is already open in the route `name`, if the screen can open there. This avoids rendering
 * the whole navigation twice.
 */
function keyOfInnerNavigator(holder: NavigationState | undefined, name: string, { screen, params }: Params): string | undefined {
  const route = holder?.routes.find(open => open.name === name)
  const isSameScreen = (route?.params as Params | undefined)?.screen === screen
  // Screens with a `key` can be open several times, so the current stack can hold them all.
  const isCurrent = holder?.routes[holder.index] === route
  const canOpenInside = (params as Params | undefined)?.key ? isCurrent : isSameScreen
  return canOpenInside && route?.state?.stale === false ? route.state.key : undefined
}

const has = (name: string) => (navigator: NavigationState) => navigator.routeNames.includes(name)

/** Returns whether one of the navigators that contain the current screen has a route with this name. */
export function hasRoute(name: string): boolean {
  const root = rootState()
  return Boolean(root && navigators(root).inside.some(has(name)))
}

/** The route from which each stack was opened, and whether it was over the tabs. Closing the stack returns there. */
export const openStacks = new Map<string, (Route & { isOverTabs: boolean }) | undefined>()

/** Remembers the current route as the one from which a stack is opened, unless the stack is already open. */
export function noteOpeningOf(stack: string) {
  // If the customer has left the stack with the back button, `openStacks` still has an outdated entry.
  if (openStacks.has(stack) && isOpen(stack)) return
  const route = getCurrentRoute() as Route | undefined
  openStacks.set(stack, route && { ...route, isOverTabs: isOpen(NAV_APP_SCREENS_STACK) })
}

/**
 * Returns the parameters for a screen in the stack of all screens, with a key for their content. Other content, such as a second
 * reward, then opens on top of the first one, but a link to the first one returns to it.
 */
function withContentKey({ screen, params = {} }: RouteParams): Params {
  // The title may be missing in links.
  const { previousRoute: _, title: __, screenSettings, ...content } = params
  const key = JSON.stringify({ screen, ...screenSettings, ...content }, (name, value) => (name && value?.id) || value)
  // Links contain ids as text.
  return { screen, params: { key: key.replaceAll('"', ''), ...params } }
}

const isAppScreen = (name: string) => Object.hasOwn(getApp().getScreens(), name)

const RETRY_MS = 50

/** Goes back to the route with this name and `params.key`. If it isn't open, opens a new one. */
export function goTo(name: string, params?: Params, retries = 10) {
  const root = rootState()
  if (!root) return
  const { inside, outside } = navigators(root)
  const all = [...inside, ...outside]
  // If the current tab lacks the screen, it opens over the tab. Another tab may have it, but "back" would end there.
  if (!inside.some(has(name)) && isAppScreen(name) && all.some(has(NAV_APP_SCREENS_STACK))) {
    noteOpeningOf(NAV_APP_SCREENS_STACK)
    return goTo(NAV_APP_SCREENS_STACK, { screen: name, params })
  }
  if (name === NAV_APP_SCREENS_STACK) params = withContentKey(params!)
  const holder = all.find(has(name))
  // While a navigator is still rendering, the library can't find it. This tries again a moment later.
  if (!holder && retries > 0) return void setTimeout(() => goTo(name, params, retries - 1), RETRY_MS)
  const target = params?.screen ? keyOfInnerNavigator(holder, name, params) : undefined
  if (target) {
    const toScreen = CommonActions.navigate(params!.screen as string, params!.params as Params, { pop: true })
    return navigationRef.dispatch({ ...toScreen, target })
  }
  // Without `pop`, the library would open a second route instead of returning to the one that is already open. Over the tabs, that
  // one may show other content, such as another reward.
  const pop = !(isAppScreen(name) && isOpen(NAV_APP_SCREENS_STACK))
  const nested = params && 'screen' in params ? { pop: true, ...params } : params
  navigationRef.dispatch({ ...CommonActions.navigate(name, nested, { pop }), ...(holder && { target: holder.key }) })
}

/** Replaces the current screen of a stack. Returns false if the stack isn't open. */
export function replaceInside(stack: string, screen: string, params?: Params): boolean {
  const route = rootState()?.routes.find(({ name }) => name === stack)
  if (route?.state?.stale !== false) return false
  navigationRef.dispatch({ ...StackActions.replace(screen, params), target: route.state.key })
  return true
}

function focusRoute(state: State, key: string, params?: Params): State | undefined {
  for (const [index, route] of state.routes.entries()) {
    const inner = route.key !== key && route.state && focusRoute(route.state, key, params)
    if (route.key !== key && !inner) continue
    const focused = inner ? { ...route, state: inner } : { ...route, params: params ?? route.params }
    const routes = state.routes.map((other, i) => (i === index ? focused : other))
    return { ...state, index, routes: state.type === 'stack' ? routes.slice(0, index + 1) : routes } as State
  }
  return undefined
}

/** Returns to an open route in any navigator. Returns false if the route no longer exists. */
export function goToKey(key: string, params?: Params): boolean {
  const root = rootState()
  const next = root && focusRoute(root, key, params)
  if (next) navigationRef.resetRoot(next)
  return Boolean(next)
}

/** Returns to a route, or to the nearest earlier one that is still open. Returns that one, or undefined if none is open. */
export function returnToNearest(route?: Route): Route | undefined {
  if (!route || goToKey(route.key, route.params)) return route
  return returnToNearest(route.params?.previousRoute)
}

/** Returns whether a route is open. In tabs and drawers, only the selected entry counts. */
export function isOpen(name: string, state: State | undefined = rootState()): boolean {
  return Boolean(
    state?.routes.some(
      (route, i) =>
        (state.type === 'stack' || i === state.index) && (route.name === name || (route.state && isOpen(name, route.state))),
    ),
  )
}

let emptiedCount = 0

/**
 * Closes all screens inside a tab or drawer entry that isn't selected. The entry itself can't be closed, but it is removed from
 * the history, so that "back" doesn't return to it.
 */
function emptied(state: NavigationState, at: number): State {
  const { key, name } = state.routes[at]!
  const routes = state.routes.map((route, i) => (i === at ? { name, key: `${name} ${++emptiedCount}` } : route))
  return { ...state, routes, history: state.history?.filter(visit => Object(visit).key !== key) }
}

function withoutRoute(state: State, name: string): State | undefined {
  const at = state.routes.findIndex(route => route.name === name)
  if (at >= 0) {
    if (state.type !== 'stack' && at !== state.index) return emptied(state as NavigationState, at)
    if (state.type !== 'stack' || state.routes.length === 1) return undefined
    const routes = state.routes.filter((_, i) => i !== at)
    return { ...state, routes, index: routes.length - 1 } as State
  }
  for (const [i, route] of state.routes.entries()) {
    const inner = route.state && withoutRoute(route.state, name)
    if (inner)
      return { ...state, routes: state.routes.map((other, j) => (j === i ? { ...route, state: inner } : other)) } as State
  }
  return undefined
}

/** Closes a route and everything open in it. If no other screen is left, opens the main navigation at its first screen. */
export function closeRoute(name: string) {
  const root = rootState()
  if (!root) return
  const next = withoutRoute(root, name)
  if (next) navigationRef.resetRoot(next)
  else openMainNavigation()
}

export const openMainNavigation = () => navigationRef.resetRoot({ routes: [{ name: ROOT_STACK }] })

const findRoute = (
  state: State | undefined,
  isWanted: (route: State['routes'][number]) => boolean,
): State['routes'][number] | undefined => {
  for (const route of state?.routes ?? []) {
    const found = isWanted(route) ? route : findRoute(route.state, isWanted)
    if (found) return found
  }
  return undefined
}

/** Returns whether a navigator has open screens, even if other screens cover them. */
export const hasOpenScreens = (name: string): boolean => Boolean(findRoute(rootState(), route => route.name === name)?.state)

/**
 * Closes the screens of a stack for which `shouldClose` returns true. If none would remain, closes nothing and returns false: the
 * caller then closes the whole stack.
 */
export function closeInside(stack: string, shouldClose: (screen: string) => boolean): boolean {
  const route = findRoute(rootState(), ({ name }) => name === stack)
  if (!route) return true
  // A stack that hasn't rendered yet has no routes, only the name of its first screen.
  if (route.state?.stale !== false) return !shouldClose(String((route.params as Params | undefined)?.screen))
  const routes = route.state.routes.filter(({ name }) => !shouldClose(name))
  if (routes.length && routes.length < route.state.routes.length) {
    const state = { ...route.state, routes, index: routes.length - 1 } as NavigationState
    navigationRef.dispatch({ ...CommonActions.reset(state), target: route.state.key })
  }
  return routes.length > 0
}

export const getCurrentRoute = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined)

/** Returns whether a route is still open, even if other screens cover it. */
export const isRouteOpen = (key: string): boolean => Boolean(findRoute(rootState(), route => route.key === key))

/** Remembers the current screen. Returns a function that returns whether that screen is still open. */
export function noteScreen(): () => boolean {
  const key = getCurrentRoute()?.key
  return () => !key || isRouteOpen(key)
}

export function goBack() {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack()
}
