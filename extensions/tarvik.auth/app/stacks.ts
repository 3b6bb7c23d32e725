import type { ScreenComponent } from '@app/framework'
import { ModalScreens, NavigationStacks, type StackScreen } from 'brivola.navigation/app/routing/stacks'
import { withDisabledBackButton } from 'tarvik.vrelmont/app/navigation/withDisabledBackButton'
import { NAV_APP_SCREENS_STACK } from './constants'
import { isDeviceLoginEnabled } from './login/loginScreens'
import { ext } from './names'
import { loginScreens, modalScreens } from './screens'

/** Screens of other extensions that stand before the app's own login. */
const extraLoginScreens: StackScreen[] = []

/** Has to be called before the login stack is made; the first one becomes its first screen. */
export const registerLoginScreen = (name: string, component: ScreenComponent): void =>
  void extraLoginScreens.push({ name, component: withDisabledBackButton(component) })

/** These decide themselves whether they can be left. */
const withoutGuard = ['EmailVerificationScreen', 'FraudScreen', 'MagicLinkModal', 'OnboardScreen', 'ConsentScreen']

const guarded = (screens: Record<string, ScreenComponent>): StackScreen[] =>
  Object.entries(screens).map(([name, screen]) => ({
    name: ext(name),
    component: withoutGuard.includes(name) ? screen : withDisabledBackButton(screen),
  }))

/** What stands before the app for everybody, signed in or not. */
export const registerAuthModalScreens = (): void =>
  ModalScreens.registerModalScreens(
    guarded(modalScreens).filter(({ name }) => name !== ext('ConsentScreen') || isDeviceLoginEnabled()),
  )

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
