import type { State } from '@app/resources'
import { getVrelSettings } from '@app/settings/selectors'
import { getAppAction } from 'brivola.application/app/appActions'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getCurrentCountry } from 'brivola.application/app/customer/currentCountry'
import { getStatusGroups, isForGroups } from 'brivola.application/app/customer/relationship'
import { TAB_BAR } from 'brivola.application/app/names'
import { getAllShortcuts, getShortcut, isShortcutVisible } from 'brivola.application/app/state/selectors'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { pressShortcut, routeNameOf, settingsOfScreen } from 'brivola.navigation/app/navigators/pressShortcut'
import { navigationRef } from 'brivola.navigation/app/routing/container'
import { navigateTo } from 'brivola.navigation/app/routing/navigate'
import type { RouteParams } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks } from 'brivola.navigation/app/routing/stacks'
import { getStore } from 'brivola.redux/app/store'
import { isFromSettings, isWebView } from './fromOutside'

interface ShortcutDestination {
  screenName?: string
  shortcutIds?: string[]
  childName?: string
  childShortcutIds?: string[]
}

const screenOf = ({ screens, screen }: Shortcut) => screens?.[0]?.canonicalName || screen || ''

/**
 * Returns the parameters for a shortcut's screen. Removes a web address that comes from a link, because the page could get the
 * customer's data.
 */
function paramsFor(shortcut: Shortcut, params: RouteParams): RouteParams {
  const screen = screenOf(shortcut)
  const mayNamePage = !isWebView(screen) || isFromSettings(params)
  return { ...params, ...(!mayNamePage && { url: undefined }), shortcut, screenSettings: settingsOfScreen(shortcut, screen) }
}

/** Returns the shortcuts that are open to everybody, and those for the customer's status or country. */
export function filterShortcutsByUserStatus(shortcuts: readonly Shortcut[], state: State): Shortcut[] {
  const country = getVrelSettings(state, 'auth')?.setup_screen?.countries_config?.[getCurrentCountry()]
  const groups = [country?.brivola_user_group_id ?? '', ...getStatusGroups(state)]
  return shortcuts.filter(shortcut => isForGroups(shortcut, groups))
}

/** A link can name several entries, such as a shop for each country. The customer only sees one of them. */
const visibleFirst = (shortcuts: readonly Shortcut[], state: State) => [
  ...shortcuts.filter(({ id }) => isShortcutVisible(state, id)),
  ...shortcuts,
]

/** Looks for a shortcut in the tab bar first, then among all others. */
function findTarget({ screenName, shortcutIds = [] }: ShortcutDestination, tabIds: string[], state: State) {
  const tabs = tabIds.map(id => getShortcut(state, id)).filter(tab => tab !== undefined)
  const tab = (screenName && tabs.find(({ screen }) => screen === screenName)) || tabs.find(({ id }) => shortcutIds.includes(id))
  return { tab, other: tab ? undefined : visibleFirst(getAllShortcuts(state), state).find(({ id }) => shortcutIds.includes(id)) }
}

function findChild(target: Shortcut, { childName, childShortcutIds = [] }: ShortcutDestination, state: State) {
  const children = visibleFirst(target.children ?? [], state)
  const named = childName ? children.find(({ screen }) => screen === childName) : undefined
  return named ?? filterShortcutsByUserStatus(children, state).find(({ id }) => childShortcutIds.includes(id))
}

/** Returns the app action of a shortcut that opens an address. Links run no other actions, because one could sign customers out. */
const addressActionOf = ({ action }: Shortcut) => (action?.startsWith('brivola.web-view.') ? getAppAction(action) : undefined)

/** Opens a shortcut or one of its children. Returns false if there is no such shortcut or no tab bar. */
export function navigateToShortcut(
  destination: ShortcutDestination,
  params: RouteParams = {},
  childParams: RouteParams = {},
): boolean {
  const state = getStore().getState()
  const tabIds = getTabShortcutIds()
  if (!tabIds) {
    console.warn(`navigateToShortcut only supports by ${TAB_BAR}`)
    return false
  }
  const { tab, other } = findTarget(destination, tabIds, state)
  const target = tab ?? other
  if (!target) {
    console.warn('navigateToShortcut could not find a matching shortcut.')
    return false
  }
  const child = findChild(target, destination, state)
  const shown = child ?? target
  const shownParams = paramsFor(shown, child ? childParams : params)
  const openAddress = addressActionOf(shown)
  if (openAddress) {
    openAddress(shown)
  } else if (!tab || !isShortcutVisible(state, shown.id)) {
    // Folders have no routes for hidden entries.
    NavigationStacks.openStack(NAV_APP_SCREENS_STACK, shownParams, screenOf(shown))
  } else if (child) {
    // With `initial: false`, the tab's first screen stays underneath the child in the stack, so that "back" leads to it.
    const inner = { ...params, screen: screenOf(child), params: shownParams }
    navigateTo(routeNameOf(tab), { screen: routeNameOf(child), initial: false, params: inner, isMenuEntry: true })
  } else {
    navigateTo(routeNameOf(tab), { screen: screenOf(tab), params: shownParams, isMenuEntry: true })
  }
  return true
}

/** Opens a shortcut in an app without a tab bar. Returns false if there is no such shortcut. */
export function openEntry(shortcutIds: readonly string[]): boolean {
  const state = getStore().getState()
  const entry = filterShortcutsByUserStatus(visibleFirst(getAllShortcuts(state), state), state).find(
    shortcut => shortcutIds.includes(shortcut.id) && (!shortcut.action || addressActionOf(shortcut)),
  )
  if (entry) pressShortcut(entry)
  return Boolean(entry)
}

interface Navigator {
  routeNames?: string[]
  routes: { name: string; state?: Navigator }[]
}

/** Returns the ids of all shortcuts in the tab bar, in order, or undefined if there is no tab bar. */
function getTabShortcutIds(): string[] | undefined {
  const root = navigationRef.current?.getRootState() as Navigator | undefined
  const rootStack = root?.routes[0]?.state
  if (!rootStack?.routeNames?.includes(TAB_BAR)) return undefined
  const tabBar = rootStack.routes.find(({ name }) => name === TAB_BAR)?.state
  return (tabBar?.routeNames ?? []).map(name => name.split('.').at(-1)!)
}

/** Returns whether the shortcut is in the tab bar, or undefined while the navigation isn't ready. */
export const isTabBarShortcut = (shortcutId = ''): boolean | undefined =>
  navigationRef.current ? Boolean(getTabShortcutIds()?.includes(shortcutId)) : undefined
