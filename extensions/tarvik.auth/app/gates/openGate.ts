import { MODAL } from 'brivola.navigation/app/names'
import { getCurrentRoute, goTo, isOpen, navigationRef } from 'brivola.navigation/app/routing/container'
import { getRouteParams, type ParamsOf, type RouteParams, type ScreenId } from 'brivola.navigation/app/routing/routeParams'
import { closeModal, ModalScreens, NavigationStacks, openInModal, replaceInModal } from 'brivola.navigation/app/routing/stacks'
import { ext } from '../names'

let lastRound = 0

/** How a screen of the configurable login flow opens for somebody who is signed in already. */
export const verificationParams = (configurationKey?: string): RouteParams => ({
  canGoBack: false,
  isFirstScreen: true,
  configurationKey,
  navigationOptions: { headerLeft: () => null },
  // Named, so that values of an earlier step do not carry over.
  form: undefined,
  // He may have passed the same step just before: what he has told there may have brought up another question.
  round: ++lastRound,
})

const getModalRoute = () => navigationRef.current?.getRootState()?.routes.find(({ name }) => name === MODAL)

export const isModalStackOpen = (): boolean => Boolean(getModalRoute())

function getShownModalScreen(): string {
  const modal = getModalRoute()
  const routes = modal?.state?.routes
  return routes?.[modal?.state?.index ?? routes.length - 1]?.name ?? (modal?.params as RouteParams | undefined)?.screen ?? ''
}

/** Of the login, to which the phone sign-in belongs. */
export const isAuthScreen = (screen: string): boolean =>
  [ext(), 'tarvik.firebase-phone-auth'].some(extension => screen.startsWith(`${extension}.`))

/** Closes the modal stack unless something else came to the front of it meanwhile, such as what a push message opened. */
export function closeModalShowing(isOwnScreen: (screen: string) => boolean) {
  if (isOwnScreen(getShownModalScreen())) closeModal()
}

/** A build may come without some of the screens: the chains then pass over them. */
function isKnown(screen: string, screens: { name: string }[]): boolean {
  const isThere = screens.some(({ name }) => name === screen)
  if (!isThere) console.warn(`The screen "${screen}" is missing in this build and is passed over.`)
  return isThere
}

/** False when there is no such modal screen. Of a chain the next question takes the place of the one before. */
export function showModalScreen<const Id extends string>(
  screen: ScreenId<Id>,
  params?: ParamsOf<Id>,
  isOfChain?: (screen: string) => boolean,
): boolean {
  if (!isKnown(screen, ModalScreens.getModalScreens())) return false
  const shown = getShownModalScreen()
  const show = shown !== screen && isOfChain?.(shown) ? replaceInModal : openInModal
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
  // The next question may follow at once: as a second tap on the same button it would be dropped.
  if (NavigationStacks.isStackOpen(ext()) && isOpen(ext())) goTo(ext(), { screen, params })
  else NavigationStacks.openStack(ext(), params, screen)
  return true
}

/** Shows a screen between login and app: over the configurable login flow, or in the stack of the classic screens. */
export const showFlowScreen = (isLoginFlow: boolean, screen: string, params: RouteParams): boolean =>
  (isLoginFlow ? showInLoginFlow : showInLoginStack)(screen, params)
