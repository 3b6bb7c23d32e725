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

const isRegistrationStep = (key: string) => key.includes('register_screen_')
/** Customers have to pass these screens to get into the app, so each of them must lead to a next screen. */
const isRequired = (key: string) => isRegistrationStep(key) || /^(login_screen_[012]|phone_auth_confirmation)$/.test(key)

/** Screens from which customers can only go back. */
const deadEnds = [
  'tarvik.license.LicenseScreen',
  'brivola.web-view.WebViewScreen',
  ext('SelectLanguageScreen'),
  ext('PasswordResetScreen'),
]

function opensNextScreen({ text, translationKey = '', actionType = '', actionData = {} }: ButtonProps, state: State): boolean {
  const { screen = actionData.name ?? '', params = {} } = actionData
  if (!text && !getTranslation(translationKey)) return false
  if (!actionType.startsWith('NAVIGATE_TO_')) return isServerAction(actionType)
  if (screen !== ext('GenericAuthScreen')) return Object.hasOwn(getApp().getScreens(), screen) && !deadEnds.includes(screen)
  const key = String(params.configurationKey)
  return isRequired(key) || Boolean(entry(selectLoginFlowScreens(state), key))
}

/** Each function returns whether the component can open a next screen. */
const nextScreenChecks: Record<string, (props: AnyProps, state: State) => boolean> = {
  Button: opensNextScreen,
  FormButton: opensNextScreen,
  Link: opensNextScreen,
  IdentifierButton: () => true,
  CodeVerificationButton: () => true,
  LegacyFirebasePhoneAuthButton: (_, state) => isOffered('phone', getLoginSettings(state)),
  LoginProviderButton: ({ providerName }, state) =>
    ['facebook', 'google', 'apple', 'oauth'].includes(providerName) && isOffered(providerName, getLoginSettings(state)),
}

const isOnlyForSignedIn = ({ conditions }: Visibility) =>
  Array.isArray(conditions) && conditions.length > 0 && conditions.every(one => ['USER', 'DEVICE_USER'].includes(one?.name))

/** Returns whether any of the components can open a next screen. Components of other extensions always count. */
function hasNextScreen(tree: unknown, state: State): boolean {
  if (Array.isArray(tree)) return tree.some(node => hasNextScreen(node, state))
  const { name = '', props } = (tree ?? {}) as { name?: string; props?: Visibility & { children?: unknown } }
  if (!Object.hasOwn(loginFlowComponentRegistry, name) || isOnlyForSignedIn(props ?? {})) return false
  return (
    isFromOtherExtension(name) ||
    entry(nextScreenChecks, name)?.(props ?? {}, state) === true ||
    hasNextScreen(props?.children, state)
  )
}

const completed = new WeakMap<LoginFlowScreen, LoginFlowScreen>()

/** Adds the "next" button to a client's step that has none. */
function withNextButton(step: LoginFlowScreen, key: string): LoginFlowScreen {
  const completedStep = completed.get(step) ?? { ...step, components: [...(step.components ?? []), nextButton(key)] }
  completed.set(step, completedStep)
  return completedStep
}

/** Returns the client's screen. If nothing on it opens the next screen, adds a "next" button or returns the app's own screen. */
export function selectScreen(state: State, key: string): LoginFlowScreen {
  if (key === EDIT_SCREEN) return selectEditModeScreen(state)
  const [found, generated] = [selectLoginFlowScreens, selectGeneratedScreens].map(select => entry(select(state), key))
  if (!found || found === generated) return generated ?? noScreen
  const hasContent = isDrawable(found.components, loginFlowComponentRegistry)
  if (isRequired(key) ? hasNextScreen(found.components, state) : hasContent) return found
  warnDevelopers(`navigation.screens.${key}: nothing on this screen leads to a next one.`)
  return isRegistrationStep(key) && hasContent ? withNextButton(found, key) : (generated ?? found)
}
