import { CommonActions, createNavigatorFactory, TabRouter, useNavigationBuilder, useTheme } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { type Navigator, outOfSight, type RouteView, type Untyped } from './navigator'

interface TabsProps {
  state: { key: string; index: number; routes: { key: string; name: string; params?: object }[] }
  views: Record<string, RouteView>
  navigation: Untyped
}

function TabBar({ state, views, navigation }: TabsProps) {
  const { colors } = useTheme()
  const { bottom, left, right } = useSafeAreaInsets()
  const shown = state.routes[state.index]!

  const press = (route: TabsProps['state']['routes'][number]) => {
    const { defaultPrevented } = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true })
    if (route === shown || defaultPrevented) return
    navigation.dispatch({ ...CommonActions.navigate(route.name, route.params), target: state.key })
  }
  return (
    <View
      style={[
        {
          paddingBottom: bottom,
          paddingHorizontal: Math.max(left, right),
          backgroundColor: colors.card,
          borderColor: colors.border,
          borderTopWidth: StyleSheet.hairlineWidth,
        },
        views[shown.key]!.options.tabBarStyle,
      ]}
    >
      <View role="tablist" style={{ flex: 1, flexDirection: 'row' }}>
        {state.routes.map(route => {
          const { tabBarButton, tabBarItemStyle, tabBarAccessibilityLabel } = views[route.key]!.options
          const button = { 'aria-label': tabBarAccessibilityLabel, 'aria-selected': route === shown, onPress: () => press(route) }
          return (
            <View key={route.key} style={[{ flex: 1 }, tabBarItemStyle]}>
              {tabBarButton(button)}
            </View>
          )
        })}
      </View>
    </View>
  )
}

/** Draws the screens of all tabs. Each tab renders when it is first opened, and stays rendered after that. */
function Scenes({ state, views }: TabsProps) {
  const shown = state.routes[state.index]!.key
  const [opened, setOpened] = useState([shown])
  if (!opened.includes(shown)) setOpened([...opened, shown])
  return (
    <View style={{ flex: 1 }}>
      {state.routes
        .filter(({ key }) => key === shown || opened.includes(key))
        .map(({ key }) => (
          <View key={key} style={[StyleSheet.absoluteFill, key !== shown && outOfSight]}>
            {views[key]!.render()}
          </View>
        ))}
    </View>
  )
}

/** Tabs for browsers. Simpler than the navigation library's own tabs: without animations and measuring. */
function BrowserTabs(props: Untyped) {
  const { state, descriptors, navigation, render } = useNavigationBuilder(TabRouter, props)
  const tabs = { state, views: descriptors as Record<string, RouteView>, navigation }
  return render(
    <View style={{ flex: 1 }}>
      <Scenes {...tabs} />
      <TabBar {...tabs} />
    </View>,
  )
}

export const createTabs = () => createNavigatorFactory(BrowserTabs)() as unknown as Navigator
