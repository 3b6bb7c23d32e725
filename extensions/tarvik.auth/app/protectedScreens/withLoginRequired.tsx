import { copyStatics, type ScreenComponent } from '@app/framework'
import { getExtensionSettings } from '@app/settings/selectors'
import type { Shortcut } from 'brivola.application/app/configuration/types'
import { getUser, isAuthenticated, isDeviceLoginEnabled, isDeviceUser } from 'brivola.application/app/customer/selectors'
import type { UserProfile } from 'brivola.application/app/customer/types'
import { DRAWER } from 'brivola.application/app/names'
import { FocusTriggerBase, type FocusTriggerProps, withIsFocused, withStoreProps } from 'brivola.navigation/app/decorators/focus'
import { isOpen, openMainNavigation } from 'brivola.navigation/app/routing/container'
import { hasScreenBelow } from 'brivola.navigation/app/routing/hasScreenBelow'
import { returnToNearest } from 'brivola.navigation/app/routing/origins'
import { getRouteParams, type Route, type ScreenProps } from 'brivola.navigation/app/routing/routeParams'
import { NavigationStacks, openInModal } from 'brivola.navigation/app/routing/stacks'
import { getFirstShortcut } from 'brivola.navigation/app/state'
import { getStore } from 'brivola.redux/app/store'
import { setNavigationActiveShortcut } from 'tarvik.vrelmont/app/state/actions'
import { getIsInternetAvailable } from 'tarvik.vrelmont/app/state/selectors'
import { handleDeviceLoginScreens } from '../gates/deviceLoginScreens'
import { handleNonBlockingViews } from '../gates/externalViews'
import { handleModalScreens } from '../gates/modalScreens'
import { handleUserAuthenticatedFlow } from '../gates/userAuthenticatedFlow'
import { getLoginScreenForApp } from '../login/loginChoice'
import { ext } from '../names'
import { MissingSettings } from '../start/MissingSettings'
import { hasSettings } from '../start/startRequests'

/**
 * Opens the login over a protected screen. Customers can go back from it to `previousRoute`, unless they have opened the screen from
 * the tab bar or drawer. That menu stays visible, so they can leave the login with it.
 */
function openLogin(loginScreen: string, navigation: ScreenProps['navigation'], previousRoute?: Route) {
  const leave = () => {
    // If the customer has come from the login of another tab, it is open again.
    if (!returnToNearest(previousRoute) || isOpen(ext())) openMainNavigation()
  }
  const state = getStore().getState()
  const canGoBack = hasScreenBelow(navigation)
  // If every screen needs a login, the login has no menu button: the menu would only lead back to the login.
  const isMenuUseful = !getExtensionSettings(state, 'tarvik.auth').allScreensProtected
  const hasMenu = !canGoBack && isMenuUseful && getFirstShortcut(state)?.screen === DRAWER
  NavigationStacks.openStack(
    ext(),
    { onCancel: () => NavigationStacks.closeStack(ext(), leave), canGoBack, hasMenu },
    loginScreen,
  )
}

interface Props extends FocusTriggerProps {
  route: { params?: object }
  navigation: ScreenProps['navigation']
  isAuthenticated: boolean
  /** Null or undefined while this is unknown, which counts as offline. */
  isInternetAvailable?: boolean | null
  allScreensProtected: boolean
  user?: UserProfile
  loginScreen: string
  /** Whether the client's settings are loaded. */
  isConfigured: boolean
  actions: { setActiveShortcut(shortcut: Shortcut): unknown }
}

const actions = {
  setActiveShortcut: (shortcut: Shortcut) => getStore().dispatch(setNavigationActiveShortcut(shortcut)),
}

const readProps = FocusTriggerBase.createMapStateToProps(state => ({
  actions,
  isAuthenticated: isAuthenticated(state),
  isInternetAvailable: getIsInternetAvailable(state),
  allScreensProtected: getExtensionSettings(state, 'tarvik.auth').allScreensProtected ?? false,
  user: getUser(state),
  loginScreen: getLoginScreenForApp(state),
  isConfigured: hasSettings(state),
}))

const isShortcutProtected = (props: { route: { params?: object } }): boolean =>
  Boolean(getRouteParams(props).shortcut?.settings?.brivolaAuth?.protected)

/** Returns the screen's own `loginRequired`. If that isn't set, the shortcut or the client's configuration decides. */
const isScreenProtected = (Screen: ScreenComponent, props: Props): boolean =>
  Screen.loginRequired ?? (isShortcutProtected(props) || props.allScreensProtected)

/**
 * Runs when a screen gets the focus. Opens whatever customers must pass first, such as a notice, the login, or a form for missing
 * data.
 */
function passGates(props: Props, isProtected: boolean) {
  const { isAuthenticated: isSignedIn, isInternetAvailable, user, loginScreen, isConfigured, actions, navigation } = props
  const { ignoreLoginProtection, shortcut, previousRoute } = getRouteParams(props)
  // Waits for the client's settings. They decide which screens appear first, and how customers sign in.
  if (!isConfigured && isInternetAvailable === true) return
  if (!handleModalScreens()) return
  if (isInternetAvailable !== true) {
    if (!isSignedIn) openInModal('tarvik.vrelmont.OfflineModeScreen', { canGoBack: false })
    return
  }
  if (ignoreLoginProtection) return
  if (isDeviceLoginEnabled() && (!handleDeviceLoginScreens() || isDeviceUser(user))) return
  handleNonBlockingViews()
  if (shortcut) actions.setActiveShortcut(shortcut)
  if (isSignedIn) handleUserAuthenticatedFlow()
  else if (isProtected) openLogin(loginScreen, navigation, previousRoute)
}

/** Wraps every screen. For signed-out customers, protected screens stay empty and open the login. */
export function withLoginRequired(Screen: ScreenComponent): ScreenComponent {
  class AuthComponent extends FocusTriggerBase<Props> {
    override handleFocus() {
      passGates(this.props, isScreenProtected(Screen, this.props))
    }

    override componentDidUpdate(previous: Props) {
      super.componentDidUpdate(previous)
      const { isConfigured, isFocused, navigationReady } = this.props
      if (isConfigured && !previous.isConfigured && isFocused && navigationReady) this.handleFocus()
    }

    override render() {
      const isHidden = isScreenProtected(Screen, this.props) && !this.props.isAuthenticated
      if (isHidden && !getRouteParams(this.props).ignoreLoginProtection) {
        return this.props.isConfigured || !this.props.isInternetAvailable ? null : <MissingSettings />
      }
      const { isFocused, ...props } = this.props
      return <Screen {...props} {...(Screen.followsFocus && { isFocused })} />
    }
  }
  return copyStatics(Screen, withIsFocused(withStoreProps(AuthComponent, readProps)) as ScreenComponent)
}

/**
 * Wraps a screen that opens over the tabs. Visitors see the login if the screen needs one, or if the shortcut that opens the screen
 * does.
 */
export function withLoginIfNeeded(Screen: ScreenComponent): ScreenComponent {
  if (Screen.loginRequired !== undefined) return Screen.loginRequired ? withLoginRequired(Screen) : Screen
  let Protected: ScreenComponent | undefined
  return copyStatics(Screen, function WithLoginIfNeeded(props: ScreenProps) {
    if (!isShortcutProtected(props)) return <Screen {...props} />
    Protected ??= withLoginRequired(Screen)
    return <Protected {...props} />
  })
}
