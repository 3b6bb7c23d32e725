import { MODAL } from 'brivola.navigation/app/names'
import { getCurrentRoute, isOpen, navigationRef } from 'brivola.navigation/app/routing/container'
import { goTo } from 'brivola.navigation/app/routing/goTo'
import { getRouteParams, type ParamsOf, type RouteParams, type ScreenId } from 'brivola.navigation/app/routing/routeParams'
import { closeModal, ModalScreens, NavigationStacks, openInModal, replaceInModal } from 'brivola.navigation/app/routing/stacks'
import { ext } from '../names'

let lastRound = 0

/** Returns the parameters with which a step of the configured login opens for a signed-in customer. */
export const verificationParams = (configurationKey?: string): RouteParams => ({
  canGoBack: false,
  isFirstScreen: true,
  configurationKey,
  navigationOptions: { headerLeft: () => null },
  // Otherwise, the navigation would keep the form of an earlier step.
  form: undefined,
  // A new number restarts the step if it is already open.
  round: ++lastRound,
})

const getModalRoute = () => navigationRef.current?.getRootState()?.routes.find(({ name }) => name === MODAL)

export const isModalStackOpen = (): boolean => Boolean(getModalRoute())

function getShownModalScreen(): string {
  const modal = getModalRoute()
  const routes = modal?.state?.routes
  return routes?.[modal?.state?.index ?? routes.length - 1]?.name ?? (modal?.params as RouteParams | undefined)?.screen ?? ''
}

/** Returns whether a screen belongs to the login. The screens for the login by phone are in an extension of their own. */
export const isAuthScreen = (screen: string): boolean =>
  [ext(), 'tarvik.firebase-phone-auth'].some(extension => screen.startsWith(`${extension}.`))

/**
 * Returns whether the customer is in the login or the profile. Links and push messages have to wait then, so that customers don't
 * lose what they have typed. The choice of language only counts if it was opened during the login.
 */
export function isAuthFormOpen(): boolean {
  const route = getCurrentRoute()?.name ?? ''
  // The modal stack has no screen yet when it has just been opened.
  const name = route === MODAL ? getShownModalScreen() : route
  if (name.includes(ext('SelectLanguageScreen'))) return isOpen(ext()) || isModalStackOpen()
  // Some account screens open this form outside the modal stack, where links don't close it.
  if (name === 'tarvik.loyalty.EditProfileScreen') return isModalStackOpen()
  return name.includes(ext()) || isAuthScreen(name)
}

/**
 * Closes the modal stack, but only if it shows one of the caller's screens. Another screen may be in front, for example one that
 * a push message has opened.
 */
export function closeModalShowing(isOwnScreen: (screen: string) => boolean) {
  if (isOwnScreen(getShownModalScreen())) closeModal()
}

/** Returns whether this build has the screen. Callers skip screens that are missing. */
function isKnown(screen: string, screens: { name: string }[]): boolean {
  const isThere = screens.some(({ name }) => name === screen)
  if (!isThere) console.warn(`The screen "${screen}" is missing in this build and is skipped.`)
  return isThere
}

/** Opens a modal screen. It replaces the current one if `canReplace` allows that. Returns false if the build lacks the screen. */
export function showModalScreen<const Id extends string>(
  screen: ScreenId<Id>,
  params?: ParamsOf<Id>,
  canReplace?: (screen: string) => boolean,
): boolean {
  if (!isKnown(screen, ModalScreens.getModalScreens())) return false
  const shown = getShownModalScreen()
  const show = shown !== screen && canReplace?.(shown) ? replaceInModal : openInModal
  show<string>(screen, params)
  return true
}

function showInLoginFlow(screen: string, params: RouteParams): boolean {
  const isInsideFlow = isModalStackOpen() || getRouteParams({ route: getCurrentRoute() }).isLoginFlow
  if (!isInsideFlow) return showModalScreen(screen, params)
  if (!isKnown(screen, ModalScreens.getModalScreens())) return false
  goTo(screen, { ...params, key: `verification_${params.configurationKey ?? ''}` })
  return true
}

function showInLoginStack(screen: string, params: RouteParams): boolean {
  const stack = NavigationStacks.getRegisteredStacks().find(({ name }) => name === ext())
  if (!isKnown(screen, stack?.stack.screens ?? [])) return false
  // If the stack has just been opened, `openStack` would ignore this step as a double tap.
  if (NavigationStacks.isStackOpen(ext()) && isOpen(ext())) goTo(ext(), { screen, params })
  else NavigationStacks.openStack(ext(), params, screen)
  return true
}

/** Shows a screen that follows the login, such as the terms. `isLoginFlow` is true if the client uses the configured login. */
export const showFlowScreen = (isLoginFlow: boolean, screen: string, params: RouteParams): boolean =>
  (isLoginFlow ? showInLoginFlow : showInLoginStack)(screen, params)
