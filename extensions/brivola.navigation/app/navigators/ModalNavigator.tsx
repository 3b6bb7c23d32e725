import { useState } from 'react'
import { HeaderBackButton, HeaderCloseButton } from '../header/headerParts'
import { HeaderStyles } from '../header/headerStyles'
import { goBack } from '../routing/container'
import type { ScreenProps } from '../routing/routeParams'
import { nextScreenId } from '../routing/routeParams'
import { closeModal, ModalScreens } from '../routing/stacks'
import { mainStack, routeKey } from './navigators'
import type { Screens } from './ShortcutStack'
import { centredTitle, titleOf } from './screenOptions'

/**
 * Returns a route for every registered modal screen. If the registration has no component, the app's screen of the same name is
 * used.
 */
const routesOf = (screens: Screens) =>
  ModalScreens.getModalScreens().flatMap(({ initialParams, ...entry }) => {
    const component = entry.component ?? (Object.hasOwn(screens, entry.name) ? screens[entry.name] : undefined)
    return component ? [{ ...entry, component, initialParams: { ...initialParams, screenId: nextScreenId(entry.name) } }] : []
  })

const screenOptions = (props: ScreenProps) => ({
  ...HeaderStyles?.noBorder,
  ...centredTitle,
  ...titleOf(props),
  headerLeft: (headerProps: object) =>
    props.navigation.getState().index === 0 ? (
      <HeaderCloseButton {...headerProps} onPress={closeModal} />
    ) : (
      <HeaderBackButton {...headerProps} onPress={goBack} />
    ),
})

export function ModalNavigator({ screens }: { screens: Screens }) {
  const Stack = mainStack('modal')
  const [routes] = useState(() => routesOf(screens))
  if (!routes.length) return null
  return (
    <Stack.Navigator screenOptions={screenOptions}>
      {routes.map(route => (
        <Stack.Screen key={route.name} getId={routeKey} {...route} />
      ))}
    </Stack.Navigator>
  )
}
