import { getUser, isAuthenticated, isDeviceUser } from 'brivola.application/app/customer/selectors'
import { HeaderBackButton } from 'brivola.navigation/app/header/headerParts'
import type { ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { getRouteParams } from 'brivola.navigation/app/routing/routeParams'
import { getStore } from 'brivola.redux/app/store'
import { useLayoutEffect, useState } from 'react'
import { HeaderLogoutButton } from '../gates/HeaderLogoutButton'
import { useLoginBar } from '../login/loginBar'
import { useWayBack } from '../login/useLogin'
import type { LoginFlowScreen } from './screens/nodes'
import type { FlowParams } from './step'

interface Options extends ScreenProps<FlowParams>, Pick<LoginFlowScreen, 'navigationOptions'> {
  isEditMode: boolean
}

/**
 * Whether the header offers to sign out. A customer who has to add something to his profile can't go back, only sign out; one who
 * registers from the device's own account can go back. Read once, so that the header stays when the step itself signs him in.
 */
const canSignOut = (isForced: boolean) => {
  const state = getStore().getState()
  return isAuthenticated(state) && (isForced || !isDeviceUser(getUser(state)))
}

/** The way back from a step, which is closed while the server is asked and opens again afterwards. */
export function useFlowHeader({ navigation, route, navigationOptions, isEditMode }: Options) {
  const { canGoBack = true, hasMenu, onCancel, title = '' } = getRouteParams({ route })
  const [showsLogout] = useState(() => !isEditMode && canSignOut(!canGoBack))
  const loginBar = useLoginBar()
  useWayBack(navigation, canGoBack ? onCancel : undefined)
  useLayoutEffect(() => {
    const { headerLeft, ...options } = navigationOptions ?? {}
    const hasButton = canGoBack && navigation.canGoBack() && headerLeft === undefined
    const back = (props: object) => <HeaderBackButton {...props} onPress={() => navigation.goBack()} />
    navigation.setOptions({
      headerShown: true,
      ...(isEditMode ? { title } : !('title' in options) && loginBar),
      ...options,
      gestureEnabled: canGoBack,
      // A drawer's button stays.
      ...(!hasMenu && { headerLeft: hasButton ? back : () => null }),
      // A client may hide the header of his own steps.
      ...(showsLogout && { headerShown: true, headerRight: (props: object) => <HeaderLogoutButton {...props} /> }),
    })
  }, [navigation, navigationOptions, canGoBack, hasMenu, showsLogout, isEditMode, title, loginBar])
}
