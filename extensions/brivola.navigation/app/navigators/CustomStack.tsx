import { useMemo } from 'react'
import { HeaderBackButton, HeaderCloseButton } from '../header/headerParts'
import { HeaderStyles } from '../header/headerStyles'
import { getRouteParams, nextScreenId, type ScreenProps } from '../routing/routeParams'
import { type NavigationStackConfig, NavigationStacks } from '../routing/stacks'
import type { Navigator } from '../views/navigator'
import { nestedRouteKey, routeKey, stackOfName } from './navigators'
import { centredTitle, optionsFor, type ScreenOptions, titleOf } from './screenOptions'

interface ParentConfiguration {
  screenOptions?: ScreenOptions
  navigatorOptions?: object
}

interface CustomStackProps {
  stackConfig?: NavigationStackConfig
  parentStackConfig?: ParentConfiguration
}

/** Draws a stack of screens that an extension has registered. */
export function CustomStack({ stackConfig, parentStackConfig = {} }: CustomStackProps) {
  const routes = useMemo(() => {
    const { screens = [], navigatorOptions } = stackConfig?.stack ?? {}
    const initial = navigatorOptions?.initialRouteName ?? screens[0]?.name
    const names = new Set<string>()
    return screens
      .filter(({ name, component }) => component && !names.has(name) && names.add(name))
      .map(screen => ({
        ...screen,
        initialParams: { isFirstScreen: screen.name === initial, screenId: nextScreenId(screen.name) },
      }))
  }, [stackConfig])
  if (!stackConfig || !routes.length) return null

  const { name, stack } = stackConfig
  const Stack: Navigator = stack.NavigationStack ?? stackOfName(name)
  const screenOptions = (props: ScreenProps) => {
    const HeaderButton = getRouteParams(props).hasCloseButton ? HeaderCloseButton : HeaderBackButton
    return {
      ...centredTitle,
      ...titleOf(props),
      headerLeft: (headerProps: object) => <HeaderButton {...headerProps} />,
      ...HeaderStyles?.default,
      ...optionsFor(stack.screenOptions, props),
      ...optionsFor(parentStackConfig.screenOptions, props),
    }
  }
  const { initialRouteName, ...navigatorOptions } = { ...parentStackConfig.navigatorOptions, ...stack.navigatorOptions }
  return (
    <Stack.Navigator
      {...navigatorOptions}
      initialRouteName={routes.some(route => route.name === initialRouteName) ? initialRouteName : undefined}
      screenOptions={screenOptions}
    >
      {routes.map(route => (
        <Stack.Screen key={route.name} getId={routeKey} {...route} />
      ))}
    </Stack.Navigator>
  )
}

function createRoutes(
  Parent: Navigator,
  rootStacks: boolean,
  parentStackConfig?: ParentConfiguration,
  routeOptions: object = {},
) {
  const names = new Set<string>()
  return NavigationStacks.getRegisteredStacks()
    .filter(stack => stack.isRootStack === rootStacks && !names.has(stack.name) && names.add(stack.name))
    .map(stack => (
      <Parent.Screen key={stack.name} name={stack.name} getId={nestedRouteKey} options={routeOptions}>
        {() => <CustomStack stackConfig={stack} parentStackConfig={parentStackConfig} />}
      </Parent.Screen>
    ))
}

/** Creates the routes for registered stacks inside the main navigation. */
export const createCustomStackNavigators = (Parent: Navigator, parentStackConfig?: ParentConfiguration, routeOptions?: object) =>
  createRoutes(Parent, false, parentStackConfig, routeOptions)

/** Creates the routes for registered stacks that open on top of the main navigation. */
export const createRootCustomStackNavigators = (Parent: Navigator, routeOptions?: object) =>
  createRoutes(Parent, true, undefined, routeOptions)
