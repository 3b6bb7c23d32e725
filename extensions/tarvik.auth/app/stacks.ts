import type { ScreenComponent } from '@app/framework'
import { isDeviceLoginEnabled } from 'brivola.application/app/customer/selectors'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { ModalScreens, NavigationStacks, type StackScreen } from 'brivola.navigation/app/routing/stacks'
import { withDisabledBackButton } from 'tarvik.vrelmont/app/navigation/withDisabledBackButton'
import { withWayBack } from './login/withWayBack'
import { ext } from './names'
import { withLoginIfNeeded } from './protectedScreens/withLoginRequired'
import { GenericAuthScreen, loginScreens, modalScreens } from './screens'

/** Login screens of other extensions. They are registered before the app's own. */
const extraLoginScreens: StackScreen[] = []

/** Adds a screen before the app's own login screens. Must be called before the login stack is registered. */
export const registerLoginScreen = (name: string, component: ScreenComponent): void =>
  void extraLoginScreens.push({ name, component: withDisabledBackButton(withWayBack(component)) })

/** These screens decide themselves whether customers can leave them. */
const withoutGuard = ['MagicLinkModal']

const entries = (screens: Record<string, ScreenComponent>, isGuarded: (name: string) => boolean): StackScreen[] =>
  Object.entries(screens).map(([name, screen]) => ({
    name: ext(name),
    component: isGuarded(name) ? withDisabledBackButton(screen) : screen,
  }))
const guarded = (screens: Record<string, ScreenComponent>) => entries(screens, name => !withoutGuard.includes(name))

const flowSteps = () => entries({ GenericAuthScreen }, () => true)

/** Registers the steps of the configured login as modal screens, which open over the app. */
function registerFlowModals() {
  const { EmailVerificationScreen, FraudScreen, UserMergeScreen, SelectLanguageScreen, PasswordResetScreen, OTPScreen } =
    loginScreens
  ModalScreens.registerModalScreens([
    ...flowSteps(),
    ...entries({ EmailVerificationScreen, FraudScreen, UserMergeScreen }, () => true),
    ...entries({ SelectLanguageScreen, PasswordResetScreen, OTPScreen }, () => false),
  ])
}

/** Registers the modal screens that may appear before the app opens, such as the introduction for new customers. */
export function registerAuthModalScreens(): void {
  const isForDevices = isDeviceLoginEnabled()
  ModalScreens.registerModalScreens(guarded(modalScreens).filter(({ name }) => name !== ext('ConsentScreen') || isForDevices))
  // Device accounts need the configured login, even if the client uses the classic one.
  if (isForDevices) registerFlowModals()
}

/** Registers the configured login. Its first step opens in a separate stack, the others as modal screens over the app. */
export function registerLoginFlowStack(rootStack = false): void {
  registerFlowModals()
  NavigationStacks.registerNavigationStack({
    name: ext(),
    rootStack,
    screens: flowSteps(),
    screenOptions: () => ({ animation: 'slide_from_right' }),
  })
}

/** Registers the stack of the classic login. */
export const registerAuthNavigator = (rootStack = false): void =>
  NavigationStacks.registerNavigationStack({
    name: ext(),
    rootStack,
    screens: [...extraLoginScreens, ...guarded(loginScreens)],
    screenOptions: () => ({ animation: 'slide_from_right' }),
  })

/** Registers a stack in which every screen of every extension can be opened by its id. */
export const registerAllScreensNavigatorStack = (allScreens: Record<string, ScreenComponent>): void =>
  NavigationStacks.registerNavigationStack({
    name: NAV_APP_SCREENS_STACK,
    screens: Object.entries(allScreens).map(([name, screen]) => ({ name, component: withLoginIfNeeded(screen) })),
    screenOptions: { title: '' },
  })
