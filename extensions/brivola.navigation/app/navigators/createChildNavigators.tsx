import type { AnyProps } from '@app/kit'
import { AnalyticsEvents, AnalyticsManager } from 'brivola.analytics/app/AnalyticsManager'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { useCallback, useRef } from 'react'
import { TabBarItem } from '../items/TabBarItem'
import type { ScreenProps } from '../routing/routeParams'
import type { Navigator } from '../views/navigator'
import { nestedRouteKey } from './navigators'
import { pressShortcut, routeNameOf } from './pressShortcut'
import type { Screens } from './ShortcutStack'
import { ShortcutStack } from './ShortcutStack'
import type { ScreenOptions } from './screenOptions'

function pressTab(shortcut: Shortcut) {
  const { id, canonicalName, title } = shortcut
  AnalyticsManager.notify({ eventName: AnalyticsEvents.NAV_TAB_ITEM_CLICK, payload: { id, canonicalName, title } })
  // A slow phone may report the press only after another screen has opened over the tabs. The tab still has its stack.
  pressShortcut(shortcut, true)
}

interface TabButtonProps {
  shortcut: Shortcut
  layoutSettings: object
  /** Set if the customer is on a screen that belongs to no tab. */
  isAway: boolean
  navigatorProps: { onPress?: () => void; 'aria-label'?: string; 'aria-selected'?: boolean }
}

/** The button of a tab. `pressTab` switches the tab. The navigator's `onPress` only informs listeners. */
function TabButton({ shortcut, layoutSettings, isAway, navigatorProps }: TabButtonProps) {
  // The navigator passes a new handler with each render. Keeping it in a ref avoids rendering the tab again.
  const pressNavigator = useRef(navigatorProps.onPress)
  pressNavigator.current = navigatorProps.onPress
  const press = useCallback(() => {
    pressNavigator.current?.()
    pressTab(shortcut)
  }, [shortcut])
  const { 'aria-label': routeName, 'aria-selected': selected } = navigatorProps
  const place = { 'aria-label': routeName, selected, isAway }
  return <TabBarItem {...layoutSettings} {...place} shortcut={shortcut} onPress={press} />
}

function isAwayFromTabs({ getState }: { getState(): { index: number; routes: { name: string }[] } }, tabs: Set<string>) {
  const { index, routes } = getState()
  return !tabs.has(routes[index]?.name ?? '')
}

const preventTabSwitch = { tabPress: (event: { preventDefault(): void }) => event.preventDefault() }

/** Creates a route in the parent navigator for each visible child of a shortcut. */
export function createChildNavigators(
  parent: Shortcut,
  Parent: Navigator,
  screenOptions: ScreenOptions,
  hiddenShortcuts: string[],
  screens: Screens,
  extraOptions: object = {},
) {
  const layoutSettings = parent.screens?.[0]?.settings ?? {}
  const names = new Set<string>()
  return (parent.children ?? [])
    .filter(child => !hiddenShortcuts.includes(child.id))
    .filter(child => !names.has(routeNameOf(child)) && names.add(routeNameOf(child)))
    .map(child => (
      <Parent.Screen
        key={routeNameOf(child)}
        name={routeNameOf(child)}
        getId={nestedRouteKey}
        listeners={preventTabSwitch}
        options={({ navigation }: ScreenProps) => ({
          headerShown: false,
          tabBarAccessibilityLabel: routeNameOf(child),
          tabBarButton: (navigatorProps: AnyProps) => (
            <TabButton
              shortcut={child}
              layoutSettings={layoutSettings}
              isAway={isAwayFromTabs(navigation, names)}
              navigatorProps={navigatorProps}
            />
          ),
          ...extraOptions,
        })}
      >
        {() => (
          <ShortcutStack shortcut={child} screenOptions={screenOptions} hiddenShortcuts={hiddenShortcuts} screens={screens} />
        )}
      </Parent.Screen>
    ))
}
