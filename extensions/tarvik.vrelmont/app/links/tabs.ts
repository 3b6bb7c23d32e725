import { TAB_BAR } from 'brivola.navigation/app/names'
import { navigationRef } from 'brivola.navigation/app/routing/container'

interface Navigator {
  routeNames?: string[]
  routes: { name: string; state?: Navigator }[]
}

/** The ids of the shortcuts that have a tab, in the order of the tabs; nothing while or where there is no tab bar. */
export function getTabShortcutIds(): string[] | undefined {
  const root = navigationRef.current?.getRootState() as Navigator | undefined
  const rootStack = root?.routes[0]?.state
  if (!rootStack?.routeNames?.includes(TAB_BAR)) return undefined
  const tabBar = rootStack.routes.find(({ name }) => name === TAB_BAR)?.state
  return (tabBar?.routeNames ?? []).map(name => name.split('.').at(-1)!)
}

/** Nothing before there is a navigation. */
export const isTabBarShortcut = (shortcutId = ''): boolean | undefined =>
  navigationRef.current ? Boolean(getTabShortcutIds()?.includes(shortcutId)) : undefined
