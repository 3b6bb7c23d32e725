import type { Shortcut } from 'brivola.application/app/configuration/types'
import { AnalyticsEvents, AnalyticsManager } from 'tarvik.vrelmont/app/analytics/AnalyticsManager'
import { TabBarItem } from '../items/TabBarItem'
import type { Screens } from './collectShortcutScreens'
import { type Navigator, nestedRouteKey } from './navigators'
import { pressShortcut, routeNameOf } from './pressShortcut'
import { ShortcutStack } from './ShortcutStack'
import { type ScreenOptions, titleOf } from './screenOptions'

function pressTab(shortcut: Shortcut) {
  const { id, canonicalName, title } = shortcut
  AnalyticsManager.notify({ eventName: AnalyticsEvents.NAV_TAB_ITEM_CLICK, payload: { id, canonicalName, title } })
  pressShortcut(shortcut)
}

/** The button of a tab. The navigator's own press handling runs first; its switching is suppressed by the route. */
const tabButton =
  (shortcut: Shortcut, layoutSettings: object) =>
  ({ onPress, 'aria-label': label, 'aria-selected': selected }: any) => (
    <TabBarItem
      {...layoutSettings}
      aria-label={label}
      shortcut={shortcut}
      selected={selected}
      onPress={() => {
        onPress?.()
        pressTab(shortcut)
      }}
    />
  )

const noTabSwitch = { tabPress: (event: { preventDefault(): void }) => event.preventDefault() }

/** One route of the parent navigator for each visible child that opens or does something. */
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
    .filter(child => !hiddenShortcuts.includes(child.id) && (child.screens?.length || child.action))
    .filter(child => !names.has(routeNameOf(child)) && names.add(routeNameOf(child)))
    .map(child => (
      <Parent.Screen
        key={routeNameOf(child)}
        name={routeNameOf(child)}
        getId={nestedRouteKey}
        listeners={noTabSwitch}
        options={{
          ...titleOf(parent),
          headerShown: false,
          tabBarAccessibilityLabel: routeNameOf(child),
          tabBarButton: tabButton(child, layoutSettings),
          ...extraOptions,
        }}
      >
        {() => (
          <ShortcutStack shortcut={child} screenOptions={screenOptions} hiddenShortcuts={hiddenShortcuts} screens={screens} />
        )}
      </Parent.Screen>
    ))
}
