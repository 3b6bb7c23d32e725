import { getApp } from '@app/framework'
import { CommonActions, type NavigationState } from '@react-navigation/native'
import { NAV_APP_SCREENS_STACK } from '../names'
import { has, isOpen, navigationRef, navigators, type Params, rootState } from './container'
import { noteOrigin } from './origins'
import type { RouteParams } from './routeParams'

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
    noteOrigin(NAV_APP_SCREENS_STACK)
    return goTo(NAV_APP_SCREENS_STACK, { screen: name, params })
  }
  if (name === NAV_APP_SCREENS_STACK) params = withContentKey(params!)
  const holder = params?.isMenuEntry ? (inside.findLast(has(name)) ?? outside.findLast(has(name))) : all.find(has(name))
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
