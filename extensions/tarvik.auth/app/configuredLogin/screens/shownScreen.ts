import { getApp, isDrawable } from '@app/framework'
import type { AnyProps } from '@app/kit'
import { entry, type State } from '@app/resources'
import { warnDevelopers } from '@app/settings/warnDevelopers'
import { getLoginSettings, isOffered } from '../../login/loginOptions'
import { ext } from '../../names'
import type { ButtonProps } from '../buttons/FlowButton'
import { isServerAction } from '../buttons/useButtonAction'
import { isFromOtherExtension } from '../components'
import type { Visibility } from '../fields/visibility'
import { loginFlowComponentRegistry } from '../registry'
import { getTranslation } from '../texts'
import { type LoginFlowScreen, nextButton } from './nodes'
import { selectEditModeScreen, selectGeneratedScreens, selectLoginFlowScreens } from './selectScreens'

export const EDIT_SCREEN = 'account_edit_screen'
const noScreen: LoginFlowScreen = {}

const isStep = (key: string) => key.includes('register_screen_')
/** Customers have to pass these screens to get into the app. */
const isOnTheWay = (key: string) => isStep(key) || /^(login_screen_[012]|phone_auth_confirmation)$/.test(key)

/** Screens from which customers can only return to the previous screen. */
const sideWays = [
  'tarvik.license.LicenseScreen',
  'brivola.web-view.WebViewScreen',
  ext('SelectLanguageScreen'),
  ext('PasswordResetScreen'),
]

function isWayOn({ text, translationKey = '', actionType = '', actionData = {} }: ButtonProps, state: State): boolean {
  const { screen = actionData.name ?? '', params = {} } = actionData
  if (!text && !getTranslation(translationKey)) return false
  if (!actionType.startsWith('NAVIGATE_TO_')) return isServerAction(actionType)
  if (screen !== ext('GenericAuthScreen')) return Object.hasOwn(getApp().getScreens(), screen) && !sideWays.includes(screen)
  const key = String(params.configurationKey)
  return isOnTheWay(key) || Boolean(entry(selectLoginFlowScreens(state), key))
}

/**
 * Components that can lead to a next screen, with a check whether they do: settings may turn some off, and some devices lack
 * them.
 */
const waysOn: Record<string, (props: AnyProps, state: State) => boolean> = {
  Button: isWayOn,
  FormButton: isWayOn,
  Link: isWayOn,
  IdentifierButton: () => true,
  CodeVerificationButton: () => true,
  LegacyFirebasePhoneAuthButton: (_, state) => isOffered('phone', getLoginSettings(state)),
  LoginProviderButton: ({ providerName }, state) =>
    ['facebook', 'google', 'apple', 'oauth'].includes(providerName) && isOffered(providerName, getLoginSettings(state)),
}

/** Returns whether only signed-in customers see the component. */
const isForOthers = ({ conditions }: Visibility) =>
  Array.isArray(conditions) && conditions.length > 0 && conditions.every(one => ['USER', 'DEVICE_USER'].includes(one?.name))

/** Returns whether any of the components leads to a next screen. Components of other extensions count, because they may do so. */
function leadsOn(tree: unknown, state: State): boolean {
  if (Array.isArray(tree)) return tree.some(node => leadsOn(node, state))
  const { name = '', props } = (tree ?? {}) as { name?: string; props?: Visibility & { children?: unknown } }
  if (!Object.hasOwn(loginFlowComponentRegistry, name) || isForOthers(props ?? {})) return false
  return isFromOtherExtension(name) || entry(waysOn, name)?.(props ?? {}, state) === true || leadsOn(props?.children, state)
}

const completed = new WeakMap<LoginFlowScreen, LoginFlowScreen>()

/** Adds the "next" button to a client's step that has none. */
function withNextButton(step: LoginFlowScreen, key: string): LoginFlowScreen {
  const whole = completed.get(step) ?? { ...step, components: [...(step.components ?? []), nextButton(key)] }
  completed.set(step, whole)
  return whole
}

/** Returns the client's screen. If it is a dead end, it gets a "next" button or is replaced by the app's own screen. */
export function selectScreen(state: State, key: string): LoginFlowScreen {
  if (key === EDIT_SCREEN) return selectEditModeScreen(state)
  const [found, usual] = [selectLoginFlowScreens, selectGeneratedScreens].map(select => entry(select(state), key))
  if (!found || found === usual) return usual ?? noScreen
  const isShowing = isDrawable(found.components, loginFlowComponentRegistry)
  if (isOnTheWay(key) ? leadsOn(found.components, state) : isShowing) return found
  warnDevelopers(`navigation.screens.${key}: nothing on this screen leads to a next one.`)
  return isStep(key) && isShowing ? withNextButton(found, key) : (usual ?? found)
}
