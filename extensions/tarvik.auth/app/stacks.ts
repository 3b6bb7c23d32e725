import type { ScreenComponent } from '@app/framework'
import { isDeviceLoginEnabled } from 'brivola.application/app/customer/selectors'
import { NAV_APP_SCREENS_STACK } from 'brivola.navigation/app/names'
import { ModalScreens, NavigationStacks, type StackScreen } from 'brivola.navigation/app/routing/stacks'
import { withDisabledBackButton } from 'tarvik.vrelmont/app/navigation/withDisabledBackButton'
import { ext } from './names'
import { GenericAuthScreen, loginScreens, modalScreens } from './screens'

/** Screens of other extensions that stand before the app's own login. */
const extraLoginScreens: StackScreen[] = []

/** Has to be called before the login stack is made; the first one becomes its first screen. */
export const registerLoginScreen = (name: string, component: ScreenComponent): void =>
  void extraLoginScreens.push({ name, component: withDisabledBackButton(component) })

/** These decide themselves whether they can be left. */
const withoutGuard = ['EmailVerificationScreen', 'FraudScreen', 'MagicLinkModal', 'OnboardScreen', 'ConsentScreen']

const entries = (screens: Record<string, ScreenComponent>, isGuarded: (name: string) => boolean): StackScreen[] =>
  Object.entries(screens).map(([name, screen]) => ({
    name: ext(name),
    component: isGuarded(name) ? withDisabledBackButton(screen) : screen,
  }))
const guarded = (screens: Record<string, ScreenComponent>) => entries(screens, name => !withoutGuard.includes(name))

const flowSteps = () => entries({ GenericAuthScreen }, () => true)

/** The steps of the configurable login that lie over the app. */
function registerFlowModals() {
  const { EmailVerificationScreen, FraudScreen, UserMergeScreen, SelectLanguageScreen, PasswordResetScreen, OTPScreen } =
    loginScreens
  ModalScreens.registerModalScreens([
    ...flowSteps(),
    ...entries({ EmailVerificationScreen, FraudScreen, UserMergeScreen }, () => true),
    ...entries({ SelectLanguageScreen, PasswordResetScreen, OTPScreen }, () => false),
  ])
}

/** What stands before the app for everybody, signed in or not. */
export function registerAuthModalScreens(): void {
  const isForDevices = isDeviceLoginEnabled()
  ModalScreens.registerModalScreens(guarded(modalScreens).filter(({ name }) => name !== ext('ConsentScreen') || isForDevices))
  // Who uses the app without an account makes one there, whatever the design of the login.
  if (isForDevices) registerFlowModals()
}

/** The configurable login: one screen for all of its steps. The first one lies in a stack of its own, the others over the app. */
export function registerLoginFlowStack(rootStack = false): void {
  registerFlowModals()
  NavigationStacks.registerNavigationStack({
    name: ext(),
    rootStack,
    screens: flowSteps(),
    screenOptions: () => ({ animation: 'slide_from_right' }),
  })
}

/** Everything between a signed-out customer and the app. */
export const registerAuthNavigator = (rootStack = false): void =>
  NavigationStacks.registerNavigationStack({
    name: ext(),
    rootStack,
    screens: [...extraLoginScreens, ...guarded(loginScreens)],
    screenOptions: () => ({ animation: 'slide_from_right' }),
  })

/** One stack in which any screen of any extension can be opened by its id. */
export const registerAllScreensNavigatorStack = (allScreens: Record<string, ScreenComponent>): void =>
  NavigationStacks.registerNavigationStack({
    name: NAV_APP_SCREENS_STACK,
    screens: Object.entries(allScreens).map(([name, component]) => ({ name, component })),
    screenOptions: { title: '' },
  })
