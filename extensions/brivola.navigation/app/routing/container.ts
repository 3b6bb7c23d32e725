import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type PartialState,
  StackActions,
} from '@react-navigation/native'

// The one module that speaks to the container of the navigation library.

type State = NavigationState | PartialState<NavigationState>
type Params = Record<string, unknown>

export const navigationRef = createNavigationContainerRef<Record<string, Params | undefined>>()
const rootState = () => navigationRef.current?.getRootState()

/** Every drawn navigator: the focused ones from the innermost outwards, then the others. */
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
 * The navigator inside a route, when the route was opened at that screen before. It can be told directly: the library
 * would hand it the screen in a second drawing of the whole navigation.
 */
function openedBefore(holder: NavigationState | undefined, name: string, { screen, params }: Params): string | undefined {
  const route = holder?.routes.find(open => open.name === name)
  const isSameScreen = (route?.params as Params | undefined)?.screen === screen
  // Tabs and drawers have each stack once: a second screen of the same kind has to open inside it.
  const isInMenu = holder?.type !== 'stack' && holder?.routes[holder.index] === route
  const canBeTold = (params as Params | undefined)?.key ? isInMenu : isSameScreen
  return canBeTold && route?.state?.stale === false ? route.state.key : undefined
}

const RETRY_MS = 50

/** Returns to the open route of that name (and `params.key`), else opens it. */
export function goTo(name: string, params?: Params, retries = 10) {
  const root = rootState()
  if (!root) return
  const { inside, outside } = navigators(root)
  const holder = [...inside, ...outside].find(state => state.routeNames.includes(name))
  // The library learns of a navigator only after its first screen is drawn, which may lead elsewhere at once.
  if (!holder && retries > 0) return void setTimeout(() => goTo(name, params, retries - 1), RETRY_MS)
  const target = params?.screen ? openedBefore(holder, name, params) : undefined
  if (target) {
    const toScreen = CommonActions.navigate(params!.screen as string, params!.params as Params, { pop: true })
    return navigationRef.dispatch({ ...toScreen, target })
  }
  // Without `pop` the library opens a second route beside the open one.
  const nested = params && 'screen' in params ? { pop: true, ...params } : params
  navigationRef.dispatch({ ...CommonActions.navigate(name, nested, { pop: true }), ...(holder && { target: holder.key }) })
}

/** Puts a screen in place of the one that an open stack shows. False when the stack is not open. */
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

/** Returns to one route, wherever it is. False when it is gone. */
export function goToKey(key: string, params?: Params): boolean {
  const root = rootState()
  const next = root && focusRoute(root, key, params)
  if (next) navigationRef.resetRoot(next)
  return Boolean(next)
}

/** A route counts as open in a stack, and in tabs or a drawer while it is the selected one. */
export function isOpen(name: string, state: State | undefined = rootState()): boolean {
  return Boolean(
    state?.routes.some(
      (route, i) =>
        (state.type === 'stack' || i === state.index) && (route.name === name || (route.state && isOpen(name, route.state))),
    ),
  )
}

function withoutRoute(state: State, name: string): State | undefined {
  const at = state.routes.findIndex(route => route.name === name)
  if (at >= 0) {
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

/** Takes an open route off, with all that is open in it. With nothing below it the main navigation opens at its start. */
export function takeOff(name: string) {
  const root = rootState()
  if (!root) return
  navigationRef.resetRoot(withoutRoute(root, name) ?? { routes: [{ name: root.routeNames[0]! }] })
}

export const getCurrentRoute = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined)

export function goBack() {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack()
}
