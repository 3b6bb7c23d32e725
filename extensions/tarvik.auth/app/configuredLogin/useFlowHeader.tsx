import { getUser, isAuthenticated, isDeviceUser } from 'brivola.application/app/customer/selectors'
import { HeaderBackButton } from 'brivola.navigation/app/header/headerParts'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { getStore } from 'brivola.redux/app/store'
import { useLayoutEffect, useState } from 'react'
import { HeaderLogoutButton } from '../gates/HeaderLogoutButton'
import { useLoginBar } from '../login/loginBar'
import type { LoginFlowScreen } from './screens/nodes'
import type { FlowParams } from './step'

interface Options extends ScreenProps<FlowParams>, Pick<LoginFlowScreen, 'navigationOptions'> {
  isEditMode: boolean
}

/** Returns whether the header needs a logout button. Customers who must complete their profile can't go back, only sign out. */
const canSignOut = (isForced: boolean) => {
  const state = getStore().getState()
  return isAuthenticated(state) && (isForced || !isDeviceUser(getUser(state)))
}

/** Sets the step's title and its buttons for going back and signing out. */
export function useFlowHeader({ navigation, route, navigationOptions, isEditMode }: Options) {
  const { canGoBack = true, hasMenu, onCancel = navigation.goBack, title = '' } = getRouteParams({ route })
  // Decided only once, so that signing in on this step doesn't add the logout button.
  const [showsLogout] = useState(() => !isEditMode && canSignOut(!canGoBack))
  const loginBar = useLoginBar()
  useLayoutEffect(() => {
    const { headerLeft, ...options } = navigationOptions ?? {}
    const hasButton = canGoBack && navigation.canGoBack() && headerLeft === undefined
    const back = (props: object) => <HeaderBackButton {...props} onPress={onCancel} />
    navigation.setOptions({
      headerShown: true,
      ...(isEditMode ? { title } : !('title' in options) && loginBar),
      ...options,
      gestureEnabled: canGoBack,
      // If the header has a menu button, leaves it there.
      ...(!hasMenu && { headerLeft: hasButton ? back : () => null }),
      // Shows the header even if the client hides it: the customer needs the logout button.
      ...(showsLogout && { headerShown: true, headerRight: (props: object) => <HeaderLogoutButton {...props} /> }),
    })
  }, [navigation, navigationOptions, canGoBack, hasMenu, onCancel, showsLogout, isEditMode, title, loginBar])
}
