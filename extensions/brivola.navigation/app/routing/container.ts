import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type PartialState,
  StackActions,
} from '@react-navigation/native'
import { ROOT_STACK } from '../names'

// Most modules use these functions instead of the navigation library's container.

type State = NavigationState | PartialState<NavigationState>
export type Params = Record<string, unknown>

export const navigationRef = createNavigationContainerRef<Record<string, Params | undefined>>()
export const rootState = () => navigationRef.current?.getRootState()

/**
 * Returns all rendered navigators. `inside` contains those with the current screen, innermost first, and `outside` the others.
 */
export function navigators(state: State, focused = true): { inside: NavigationState[]; outside: NavigationState[] } {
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

export const has = (name: string) => (navigator: NavigationState) => navigator.routeNames.includes(name)

/** Returns whether one of the navigators that contain the current screen has a route with this name. */
export function hasRoute(name: string): boolean {
  const root = rootState()
  return Boolean(root && navigators(root).inside.some(has(name)))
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
